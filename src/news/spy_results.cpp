#include "news/reports.h"

#include "platform/random.h"
#include "platform/texts.h"
#include "rules/economy.h"
#include "rules/technology.h"
#include "state/amounts.h"
#include "state/forces.h"
#include "state/rows.h"

namespace {

constexpr int reconnaissance = 5, unknownCountry = 1000;

template <auto member> i64 value(const Country &country) { return country.*member; }

/// Levels are counted as forces are.
using Cell = Force;
constexpr Cell weaponTechnologies[] = {
    {Text::troop_technology_level, "t_troops", value<&Country::TechTroops>},
    {Text::apc_technology_level, "t_apcs", value<&Country::TechAPCs>},
    {Text::tank_technology_level, "t_tanks", value<&Country::TechTanks>},
    {Text::robot_technology_level, "t_robots", value<&Country::TechRobots>},
    {Text::artillery_technology_level, "t_artillery", value<&Country::TechArtillery>},
    {Text::anti_aircraft_technology_level, "t_antiair", value<&Country::TechAntiAir>},
    {Text::helicopter_technology_level, "t_helicopters", value<&Country::TechHelicopters>},
    {Text::drone_technology_level, "t_uavs", value<&Country::TechUAVs>},
    {Text::jet_technology_level, "t_jets", value<&Country::TechJets>},
    {Text::warship_technology_level, "t_ships", value<&Country::TechShips>},
    {Text::submarine_technology_level, "t_submarines", value<&Country::TechSubmarines>},
    {Text::aircraft_carrier_technology_level, "t_aircraftcarriers", value<&Country::TechAircraftCarriers>},
    {Text::ballistic_missile_technology_level, "t_ballistic", value<&Country::TechBallistic>},
    {Text::interceptor_missile_technology_level, "t_antiballistic", value<&Country::TechAntiBallistic>},
};

/// A programme that is worked on until it is ready.
struct Programme {
    Cell cell;
    int ready;
};
constexpr Programme warheads[] = {
    {{Text::chemical_warheads, "t_chemical", value<&Country::TechChemicalWarHead>}, chemicalReady},
    {{Text::biological_warheads, "t_biological", value<&Country::TechBiologicalWarHead>}, biologicalReady},
    {{Text::nuclear_warheads, "t_atom", value<&Country::TechNuclearWarHead>}, nuclearReady},
};

SpyFinding finding(const Cell &cell, const std::string &shown)
{
    return {drawable(cell.picture), textOf(cell.name), shown};
}

std::string progress(i64 level, int ready) { return std::to_string(level) + " / " + std::to_string(ready); }

SpyFinding finding(const Programme &programme, const Country &country)
{
    const i64 level = programme.cell.count(country);
    return finding(programme.cell,
                   level >= programme.ready ? textOf(Text::completed) : progress(level, programme.ready));
}

std::vector<SpyFinding> findings(const Country &country, std::span<const Cell> cells)
{
    std::vector<SpyFinding> list;
    for (const Cell &cell : cells)
        list.push_back(finding(cell, getFormatedAmount(cell.count(country))));
    for (const Programme &programme : warheads)
        list.push_back(finding(programme, country));
    return list;
}

std::string energyText(int level)
{
    constexpr Text kinds[] = {Text::power_for_aircraft_carriers, Text::laser_defence, Text::hurricane_strike};
    std::string text;
    for (int kind = 0; kind < std::min(level, 3); ++kind)
        text += (text.empty() ? "" : ", ") + textOf(kinds[kind]);
    return text.empty() ? "0" : text;
}

std::vector<SpyFinding> otherTechnologies(const Country &country)
{
    const auto level = [](int value) { return getFormatedAmount(value); };
    const auto robotics =
        canBuildRobots(country) ? textOf(Text::robots_can_be_built) : progress(country.TechRobotics, levelForRobots);
    const auto space = country.TechSpace >= levelForSatellites ? textOf(Text::spies_can_use_satellites)
                                                               : progress(country.TechSpace, levelForSatellites);
    const struct {
        Text name;
        std::string_view picture;
        std::string value;
    } rows[] = {
        {Text::education, "t_education", level(country.TechEducation)},
        {Text::agriculture, "t_agriculture", level(country.TechAgriculture)},
        {Text::energy, "t_energy", energyText(country.TechEnergy)},
        {Text::robotics, "t__robotics", robotics},
        {Text::space, "t__space", space},
        {Text::science, "t_science", level(country.TechScience)},
        {Text::industry, "t_industry", level(country.TechIndustry)},
        {Text::military_industry, "t_militaryindustry", level(country.TechMilitaryIndustry)},
        {Text::sea_invasion, "t__sea_invasion", level(country.TechSeaInvasionOption)},
        {Text::army_capacity, "t_army_upkeep", level(country.TechArmyUpkeep)},
        {Text::welfare, "t_welfare", level(country.TechWelfare)},
        {Text::banks, "t_banks", textOf(country.TechBanks < 1 ? Text::none : Text::completed)},
        {Text::espionage, "t_spy", level(country.TechEspionage)},
        {Text::counter_espionage, "t_antispy", level(country.TechCounterEspionage)},
    };
    std::vector<SpyFinding> list;
    for (const auto &[name, picture, value] : rows)
        list.push_back({drawable(picture), textOf(name), value});
    return list;
}

std::vector<SpyFinding> economy(const Vantor_Handler &h, Country seen)
{
    seen.Reserves = 0; // spies don't know what those earn
    const Map::Relations relations = relationsOf(h, seen.PlayerID);
    const Income income = incomeOf(seen, relations, moneyPerConquered(h));
    const int taxes = CalcExtraMoney(income), budget = TotalBudget(income, seen.PlayerID, relations);
    const auto money = [](Text label, i64 amount) {
        return SpyFinding{"", textOf(label), millions(currentTexts(), amount)};
    };
    return {money(Text::taxes, taxes), money(Text::trade, i64{budget} - taxes), money(Text::income_next_month, budget)};
}

std::vector<SpyFinding> findings(const Vantor_Handler &h)
{
    const Country seen = countryOf(h, h.defenderID);
    switch (h.SpyIndex) {
    case spyResult::forcesSeen: return findings(seen, allForces());
    case spyResult::economySeen: return economy(h, seen);
    case spyResult::technologySeen: return findings(seen, weaponTechnologies);
    case spyResult::otherTechnologySeen: return otherTechnologies(seen);
    default: return {};
    }
}

/// The losses of a mission stand where those of a war operation do.
News::SpyResult withLosses(const Vantor_Handler &h, News::SpyResult result)
{
    result.troopsLost = h.war.lostY.Troops;
    result.APCsLost = h.war.lostY.APCs;
    result.tanksLost = h.war.lostY.Tanks;
    result.rebelsJoined = h.war.RebelsJoin;
    result.rebelsLeft = h.war.RebelsLeaving;
    return result;
}

News::SpyResult ownMission(const Vantor_Handler &h)
{
    return withLosses(h, {.outcome = h.SpyIndex, .target = h.defenderID, .amount = h.spyAmount, .kind = h.spyKind});
}

News::SpyResult loadedRow(const Vantor_Handler &h)
{
    return withLosses(h, {.outcome = h.SpyOPData,
                          .target = h.TargetSPlayerID,
                          .amount = h.SpyData2,
                          // Other rows don't say what was hit.
                          .kind = h.SpyOPData == spyResult::warheadsSabotaged ? h.SpyHitTechType : 0});
}

std::string investigationText(const Vantor_Handler &h)
{
    if (h.investigateSpySuccess == 1)
        return filled(textOf(Text::culprit_found), {{"countryName", Map::CountryText(h.PrimarySPlayerID)}});
    return textOf(TextFamily::GAMEUPDATE, 2153 + static_cast<int>((drawBetween(1, 100) - 1) / 25));
}

ReportSide sideOf(int country) { return {Map::CountryImageSprite(country), Map::CountryText(country), ""}; }

SpyResults storedMission(Vantor_Handler &h)
{
    const bool investigated = h.investigateSpyActivated == 1, found = investigated && h.investigateSpySuccess == 1;
    SpyResults results{.title = textOf(Text::report),
                       .outcome = News::GetSpyText3ByOP(loadedRow(h)),
                       .sender = found ? sideOf(h.PrimarySPlayerID)
                                       : ReportSide{Map::CountryImageSprite(unknownCountry), "???", ""},
                       .target = sideOf(ownCountry(h).PlayerID),
                       .findings = {},
                       .canInvestigate = !investigated};
    if (investigated) {
        results.investigation = investigationText(h);
        h.db.deleteAfterSpyInvestigation(h.newID);
    }
    return results;
}

} // namespace

int News::loadSpyResults(Vantor_Handler &h)
{
    if (h.backToNews) {
        h.getSpyNewsID(h.newID);
        return h.SpyOPData;
    }
    if (h.checkSpy == reconnaissance) {
        h.attackerID = ownCountry(h).PlayerID;
        h.SpyIndex = spyResult::forcesSeen;
    }
    return h.checkSpy == reconnaissance ? int(spyResult::photosTaken) : h.SpyIndex;
}

SpyResults News::spyResults(Vantor_Handler &h)
{
    if (h.backToNews)
        return storedMission(h);
    return {.title = textOf(Text::report),
            .outcome = GetSpyText1ByOP(ownMission(h)),
            .sender = sideOf(h.attackerID),
            .target = sideOf(h.defenderID),
            .findings = findings(h)};
}

News::SpyResult News::spyNewsResult(Vantor_Handler &h, int SpyID)
{
    h.getSpyNewsID(SpyID);
    return loadedRow(h);
}

void News::investigateSpy(Vantor_Handler &h)
{
    const int level = ownCountry(h).TechCounterEspionage, chance = level <= 3 ? 20 : level + 20;
    h.investigateSpyActivated = 1;
    h.investigateSpySuccess = chance >= drawBetween(1, 100) ? 1 : 0;
}

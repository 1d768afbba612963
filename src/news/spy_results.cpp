#include "news/reports.h"

#include "platform/texts.h"
#include "rules/borders.h"
#include "rules/economy.h"
#include "rules/technology.h"
#include "state/amounts.h"
#include "state/forces.h"
#include "state/rows.h"

namespace {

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

std::vector<SpyFinding> economy(const World &world, Country seen)
{
    seen.Reserves = 0; // spies don't know what those earn
    const Cells<int> relations = relationsOf(world, seen.PlayerID);
    const Income income = incomeOf(seen, relations, moneyPerConquered(world));
    const int taxes = CalcExtraMoney(income), budget = TotalBudget(income, seen.PlayerID, relations);
    const auto money = [](Text label, i64 amount) {
        return SpyFinding{"", textOf(label), millions(currentTexts(), amount)};
    };
    return {money(Text::taxes, taxes), money(Text::trade, i64{budget} - taxes), money(Text::income_next_month, budget)};
}

std::vector<SpyFinding> findings(const World &world, const SpyReport &report)
{
    switch (report.outcome) {
    case spyResult::forcesSeen: return findings(withArmies(world, report.Y.PlayerID), allForces());
    case spyResult::economySeen: return economy(world, report.Y);
    case spyResult::technologySeen: return findings(report.Y, weaponTechnologies);
    case spyResult::otherTechnologySeen: return otherTechnologies(report.Y);
    default: return {};
    }
}

ReportSide sideOf(int country) { return {Map::CountryImageSprite(country), Map::CountryText(country), ""}; }

} // namespace

SpyResults News::spyResults(const World &world, SpyReport report)
{
    if (report.outcome == spyResult::photosTaken)
        report.outcome = spyResult::forcesSeen;
    return {.title = textOf(Text::report),
            .outcome = GetSpyText1ByOP(report),
            .sender = sideOf(report.X.PlayerID),
            .target = sideOf(report.Y.PlayerID),
            .findings = findings(world, report)};
}

SpyResults News::spyNewsResults(const World &world, const SpyReport &report, int investigation)
{
    constexpr Text outcomes[] = {noText,
                                 Text::culprit_found,
                                 Text::no_trace_found,
                                 Text::witnesses_disagree,
                                 Text::false_passport,
                                 Text::spies_have_left};
    return {.title = textOf(Text::report),
            .outcome = GetSpyText3ByOP(report),
            .sender = investigation == investigation::culpritFound
                          ? sideOf(report.X.PlayerID)
                          : ReportSide{Map::CountryImageSprite(Map::unknownCountry), "???", ""},
            .target = sideOf(ownCountry(world).PlayerID),
            .findings = {},
            .canInvestigate = investigation == investigation::notMade,
            .investigation =
                filled(textOf(outcomes[investigation]), {{"countryName", Map::CountryText(report.X.PlayerID)}})};
}

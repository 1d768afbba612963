#include "rules/technology_orders.h"

#include "rules/game_modes.h"
#include "state/functions.h"
#include "state/messages.h"
#include "state/rows.h"

namespace {

using enum Pricing;
using Costs = TechnologyCosts;

// clang-format off
constexpr TechnologyItem items[] = {
    {noText, noText, "", &Country::TechEducation, &Costs::Education, 0, Flat, 0, 0},
    {Text::GAMEDETX4, Text::GAMEDETX5, "t_education", &Country::TechEducation, &Costs::Education, 999, ByLevel, 5, 5},
    {Text::GAMEDETX566, Text::GAMEDETX567, "t_agriculture", &Country::TechAgriculture, &Costs::Agriculture, 999, ByLevel, 3, 3},
    {Text::GAMEDETX568, Text::GAMEDETX569, "t_energy", &Country::TechEnergy, &Costs::Energy, 3, OneLevel, 500, 0},
    {Text::GAMEDETX570, Text::GAMEDETX571, "t__robotics", &Country::TechRobotics, &Costs::Robotics, levelForRobots, Flat, 200, 0},
    {Text::GAMEDETX572, Text::GAMEDETX573, "t__space", &Country::TechSpace, &Costs::Space, levelForSatellites, Flat, 100, 0},
    {Text::GAMEDETX6, Text::GAMEDETX7, "t_science", &Country::TechScience, &Costs::Science, 90, ByLevel, 7, 4},
    {Text::GAMEDETX8, Text::GAMEDETX9, "t_industry", &Country::TechIndustry, &Costs::Industry, 90, ByLevel, 6, 3},
    {Text::GAMEDETX12, Text::GAMEDETX13, "t_welfare", &Country::TechWelfare, &Costs::Welfare, 999, Once, 3, 10},
    {Text::GAMEDETX14, Text::GAMEDETX15, "t_banks", &Country::TechBanks, &Costs::Banks, 1, Once, 50, 10},
    {Text::GAMEDETX16, Text::GAMEDETX17, "t_militaryindustry", &Country::TechMilitaryIndustry, &Costs::MilitaryIndustry, 999, ByLevel, 10, 0},
    {Text::GAMEDETX574, Text::GAMEDETX575, "t__sea_invasion", &Country::TechSeaInvasionOption, &Costs::SeaInvasionOption, 90, ByLevel, 15, 0},
    {Text::GAMEDETX24, Text::game_instructions160, "t_troops", &Country::TechTroops, &Costs::Troops, 90, ByLevel, 1, 0},
    {Text::GAMEDETX576, Text::GAMEDETX577, "t_apcs", &Country::TechAPCs, &Costs::APCs, 90, ByLevel, 2, 0},
    {Text::GAMEDETX26, Text::game_instructions161, "t_tanks", &Country::TechTanks, &Costs::Tanks, 90, ByLevel, 4, 0},
    {Text::GAMEDETX578, Text::GAMEDETX579, "t_robots", &Country::TechRobots, &Costs::Robots, 90, ByLevel, 5, 0},
    {Text::GAMEDETX30, Text::game_instructions590, "t_artillery", &Country::TechArtillery, &Costs::Artillery, 90, ByLevel, 3, 0},
    {Text::GAMEDETX28, Text::game_instructions163, "t_antiair", &Country::TechAntiAir, &Costs::AntiAir, 90, ByLevel, 7, 0},
    {Text::GAMEDETX34, Text::game_instructions591, "t_helicopters", &Country::TechHelicopters, &Costs::Helicopters, 90, ByLevel, 5, 0},
    {Text::GAMEDETX580, Text::GAMEDETX581, "t_uavs", &Country::TechUAVs, &Costs::UAVs, 90, ByLevel, 4, 0},
    {Text::GAMEDETX32, Text::game_instructions162, "t_jets", &Country::TechJets, &Costs::Jets, 90, ByLevel, 8, 0},
    {Text::GAMEDETX36, Text::game_instructions164, "t_ships", &Country::TechShips, &Costs::Ships, 90, ByLevel, 10, 0},
    {Text::GAMEDETX38, Text::game_instructions589, "t_submarines", &Country::TechSubmarines, &Costs::Submarines, 90, ByLevel, 12, 0},
    {Text::GAMEDETX582, Text::GAMEDETX583, "t_aircraftcarriers", &Country::TechAircraftCarriers, &Costs::AircraftCarriers, 90, ByLevel, 25, 0},
    {Text::GAMEDETX44, Text::game_instructions166, "t_spy", &Country::TechEspionage, &Costs::Espionage, 90, ByLevel, 10, 0},
    {Text::GAMEDETX46, Text::game_instructions168, "t_antispy", &Country::TechCounterEspionage, &Costs::CounterEspionage, 90, ByLevel, 15, 0},
    {Text::ballistic, Text::GAMEDETX41, "t_ballistic", &Country::TechBallistic, &Costs::Ballistic, 90, Flat, 10, 0},
    {Text::antiballistic, Text::GAMEDETX43, "t_antiballistic", &Country::TechAntiBallistic, &Costs::AntiBallistic, 90, Flat, 15, 0},
    {Text::GAMEDETX18, Text::GAMEDETX19, "t_atom", &Country::TechNuclearWarHead, &Costs::NuclearWarHead, 50, Flat, 250, 0},
    {Text::GAMEDETX20, Text::GAMEDETX21, "t_biological", &Country::TechBiologicalWarHead, &Costs::BiologicalWarHead, 35, Flat, 75, 0},
    {Text::GAMEDETX22, Text::GAMEDETX23, "t_chemical", &Country::TechChemicalWarHead, &Costs::ChemicalWarHead, 25, Flat, 50, 0},
    {Text::GAMENEW6, Text::GAMENEW7, "t_army_upkeep", &Country::TechArmyUpkeep, &Costs::ArmyUpkeep, 90, ByLevel, 8, 0},
    {Text::GAMEDETX10, Text::GAMEDETX11, "t_international", &Country::TechInternationalRelations, &Costs::InternationalRelations, 1, Once, 70, 0},
    {Text::GAMEUPDATE1012, Text::GAMEUPDATE1013, "t_blackout", &Country::TechBlackout, &Costs::Blackout, 0, Months, 2, 0},
    {Text::GAMEUPDATE1014, Text::GAMEUPDATE1015, "t_gasmasks", &Country::TechGasMasks, &Costs::GasMasks, 0, Months, 2, 0},
    {Text::GAMEUPDATE1019, Text::GAMEUPDATE1020, "t_nuclearshelter", &Country::TechNuclearShelters, &Costs::NuclearShelters, 0, Months, 3, 0},
    {Text::GAMEUPDATE1021, Text::GAMEUPDATE1022, "t_uzbekguards", &Country::TechUzbekGuards, &Costs::UzbekGuards, 0, Months, 1, 0},
    {Text::GAMEUPDATE1023, Text::GAMEUPDATE1024, "t_safebank", &Country::TechSafeBank, &Costs::SafeBank, 0, Months, 1, 0},
};
// clang-format on
static_assert(std::size(items) == technologyItems + 1);

struct Purchase {
    int levels = 0;
    i64 price = 0;
};

Purchase purchase(const Country &country, const TechnologyItem &item, int levelsAsked)
{
    const bool takesSeveral = item.pricing == ByLevel || item.pricing == Flat;
    const int levels = takesSeveral ? std::min(levelsAsked, item.highest - country.*item.level) : 1;
    return {item.pricing == Months ? 3 : levels, priceOfNextLevel(country, item) * levels};
}

} // namespace

const TechnologyItem &technologyItem(int number)
{
    return items[number >= 1 && number <= technologyItems ? number : 0];
}

bool isCompleted(const Country &country, const TechnologyItem &item)
{
    const auto isAlly = [&](auto power) { return country.*power >= level::alliance; };
    if (item.level == &Country::TechInternationalRelations && std::ranges::all_of(relationsWithPowers, isAlly))
        return true;
    return item.pricing != Months && country.*item.level >= item.highest;
}

i64 priceOfNextLevel(const Country &country, const TechnologyItem &item)
{
    const int price = GetTechnologyCosts(country).*item.cost;
    const bool growsWithLevel = item.pricing == ByLevel || item.pricing == OneLevel;
    return growsWithLevel ? i64{price} * std::max(country.*item.level, 1) : price;
}

bool isTaught(const Country &country, const TechnologyItem &item)
{
    const bool ofRobots = item.level == &Country::TechRobotics || item.level == &Country::TechRobots;
    return country.Mode != mode::armsTrade || !ofRobots;
}

bool isBanned(const Vantor_Handler &h, const TechnologyItem &item)
{
    constexpr int Country::*ofWarheads[] = {&Country::TechNuclearWarHead, &Country::TechBiologicalWarHead,
                                            &Country::TechChemicalWarHead, &Country::TechGasMasks,
                                            &Country::TechNuclearShelters};
    return h.custom[setting::massDestruction] == setting::removed && std::ranges::count(ofWarheads, item.level) > 0;
}

bool isOffered(const Country &country, const TechnologyItem &item)
{
    if (!isTaught(country, item) || isCompleted(country, item))
        return false;
    if (item.level == &Country::TechWelfare && country.Rebels < 1)
        return false;
    const i64 price = priceOfNextLevel(country, item);
    return price >= 1 && price <= country.Money;
}

int whyNot(const Vantor_Handler &h, const TechnologyOrder &order)
{
    const Country country = countryOf(h, order.country);
    const TechnologyItem &item = technologyItem(order.item);
    const i64 price = purchase(country, item, order.levels).price;
    const bool possible = isOffered(country, item) && !isBanned(h, item) && price >= 1 && price <= country.Money;
    return possible ? message::none : message::notEnoughMoney;
}

void carryOut(Vantor_Handler &h, const TechnologyOrder &order)
{
    Country country = countryOf(h, order.country);
    const TechnologyItem &item = technologyItem(order.item);
    const auto [levels, price] = purchase(country, item, order.levels);
    int &level = country.*item.level;
    level += levels;
    if (item.level == &Country::TechEnergy && level == 2)
        ++country.TechAircraftCarriers;
    if (item.level == &Country::TechRobotics && level == item.highest)
        ++country.TechRobots;
    if (item.level == &Country::TechWelfare)
        country.Civilians += std::exchange(country.Rebels, 0);
    country.Score = saturated(country.Score + i64{item.score} * (item.pricing == Months ? 1 : levels));
    country.Money -= static_cast<int>(price);
    store(h, country);
    // Saves, so everything else must be in its row by now.
    if (country.Mode == mode::president && item.approval > 0)
        UpdateApprovalRating(h, order.country, item.approval);
}

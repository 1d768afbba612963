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
    {Text::education, Text::about_education, "t_education", &Country::TechEducation, &Costs::Education, 999, ByLevel, 5, 5},
    {Text::agriculture, Text::about_agriculture, "t_agriculture", &Country::TechAgriculture, &Costs::Agriculture, 999, ByLevel, 3, 3},
    {Text::energy, Text::about_energy, "t_energy", &Country::TechEnergy, &Costs::Energy, 3, OneLevel, 500, 0},
    {Text::robotics, Text::about_robotics, "t__robotics", &Country::TechRobotics, &Costs::Robotics, levelForRobots, Flat, 200, 0},
    {Text::space, Text::about_space, "t__space", &Country::TechSpace, &Costs::Space, levelForSatellites, Flat, 100, 0},
    {Text::science, Text::about_science, "t_science", &Country::TechScience, &Costs::Science, 90, ByLevel, 7, 4},
    {Text::industry, Text::about_industry, "t_industry", &Country::TechIndustry, &Costs::Industry, 90, ByLevel, 6, 3},
    {Text::welfare, Text::about_welfare, "t_welfare", &Country::TechWelfare, &Costs::Welfare, 999, Once, 3, 10},
    {Text::banks, Text::about_banks, "t_banks", &Country::TechBanks, &Costs::Banks, 1, Once, 50, 10},
    {Text::military_industry, Text::about_military_industry, "t_militaryindustry", &Country::TechMilitaryIndustry, &Costs::MilitaryIndustry, 999, ByLevel, 10, 0},
    {Text::sea_invasion, Text::about_sea_invasions, "t__sea_invasion", &Country::TechSeaInvasionOption, &Costs::SeaInvasionOption, 90, ByLevel, 15, 0},
    {Text::troops, Text::about_troop_technology, "t_troops", &Country::TechTroops, &Costs::Troops, 90, ByLevel, 1, 0},
    {Text::apcs, Text::about_apc_technology, "t_apcs", &Country::TechAPCs, &Costs::APCs, 90, ByLevel, 2, 0},
    {Text::tanks, Text::about_tank_technology, "t_tanks", &Country::TechTanks, &Costs::Tanks, 90, ByLevel, 4, 0},
    {Text::robots, Text::about_robot_technology, "t_robots", &Country::TechRobots, &Costs::Robots, 90, ByLevel, 5, 0},
    {Text::artillery, Text::about_artillery_technology, "t_artillery", &Country::TechArtillery, &Costs::Artillery, 90, ByLevel, 3, 0},
    {Text::anti_aircraft_units, Text::about_antiair_technology, "t_antiair", &Country::TechAntiAir, &Costs::AntiAir, 90, ByLevel, 7, 0},
    {Text::helicopters, Text::about_helicopter_technology, "t_helicopters", &Country::TechHelicopters, &Costs::Helicopters, 90, ByLevel, 5, 0},
    {Text::drones, Text::about_drone_technology, "t_uavs", &Country::TechUAVs, &Costs::UAVs, 90, ByLevel, 4, 0},
    {Text::jets, Text::about_jet_technology, "t_jets", &Country::TechJets, &Costs::Jets, 90, ByLevel, 8, 0},
    {Text::warships, Text::about_warship_technology, "t_ships", &Country::TechShips, &Costs::Ships, 90, ByLevel, 10, 0},
    {Text::submarines, Text::about_submarine_technology, "t_submarines", &Country::TechSubmarines, &Costs::Submarines, 90, ByLevel, 12, 0},
    {Text::aircraft_carriers, Text::about_carrier_technology, "t_aircraftcarriers", &Country::TechAircraftCarriers, &Costs::AircraftCarriers, 90, ByLevel, 25, 0},
    {Text::espionage, Text::about_espionage, "t_spy", &Country::TechEspionage, &Costs::Espionage, 90, ByLevel, 10, 0},
    {Text::counter_espionage, Text::about_counter_espionage, "t_antispy", &Country::TechCounterEspionage, &Costs::CounterEspionage, 90, ByLevel, 15, 0},
    {Text::ballistic_missiles, Text::about_missile_technology, "t_ballistic", &Country::TechBallistic, &Costs::Ballistic, 90, Flat, 10, 0},
    {Text::interceptor_missiles, Text::about_interceptor_technology, "t_antiballistic", &Country::TechAntiBallistic, &Costs::AntiBallistic, 90, Flat, 15, 0},
    {Text::nuclear_warheads, Text::about_nuclear_warheads, "t_atom", &Country::TechNuclearWarHead, &Costs::NuclearWarHead, nuclearReady, Flat, 250, 0},
    {Text::biological_warheads, Text::about_biological_warheads, "t_biological", &Country::TechBiologicalWarHead, &Costs::BiologicalWarHead, biologicalReady, Flat, 75, 0},
    {Text::chemical_warheads, Text::about_chemical_warheads, "t_chemical", &Country::TechChemicalWarHead, &Costs::ChemicalWarHead, chemicalReady, Flat, 50, 0},
    {Text::army_capacity, Text::about_army_capacity, "t_army_upkeep", &Country::TechArmyUpkeep, &Costs::ArmyUpkeep, 90, ByLevel, 8, 0},
    {Text::international_relations, Text::about_international_relations, "t_international", &Country::TechInternationalRelations, &Costs::InternationalRelations, 1, Once, 70, 0},
    {Text::blackout, Text::about_blackout, "t_blackout", &Country::TechBlackout, &Costs::Blackout, 0, Months, 2, 0},
    {Text::gas_masks, Text::about_gas_masks, "t_gasmasks", &Country::TechGasMasks, &Costs::GasMasks, 0, Months, 2, 0},
    {Text::nuclear_shelters, Text::protect_against_nuclear_warheads, "t_nuclearshelter", &Country::TechNuclearShelters, &Costs::NuclearShelters, 0, Months, 3, 0},
    {Text::bodyguards, Text::about_bodyguards, "t_uzbekguards", &Country::TechUzbekGuards, &Costs::UzbekGuards, 0, Months, 1, 0},
    {Text::bank_vault, Text::about_bank_vault, "t_safebank", &Country::TechSafeBank, &Costs::SafeBank, 0, Months, 1, 0},
};
// clang-format on
static_assert(std::size(items) == technologyItems + 1);

i64 priceOfNextLevel(const Country &country, const TechnologyItem &item)
{
    const int price = GetTechnologyCosts(country).*item.cost;
    return item.growsDearer() ? i64{price} * std::max(country.*item.level, 1) : price;
}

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

const TechnologyItem &technologyIn(int Country::*level)
{
    return *std::ranges::find(items + 1, std::end(items), level, &TechnologyItem::level);
}

bool isCompleted(const Country &country, const TechnologyItem &item)
{
    const auto isAlly = [&](auto power) { return country.*power >= level::alliance; };
    if (item.level == &Country::TechInternationalRelations && std::ranges::all_of(relationsWithPowers, isAlly))
        return true;
    return item.pricing != Months && country.*item.level >= item.highest;
}

i64 priceOf(const Country &country, const TechnologyItem &item, int levels)
{
    return purchase(country, item, levels).price;
}

bool isTaught(const Country &country, const TechnologyItem &item)
{
    const bool ofRobots = item.level == &Country::TechRobotics || item.level == &Country::TechRobots;
    return country.Mode != mode::armsTrade || !ofRobots;
}

bool isBanned(const World &world, const TechnologyItem &item)
{
    constexpr int Country::*ofWarheads[] = {&Country::TechNuclearWarHead, &Country::TechBiologicalWarHead,
                                            &Country::TechChemicalWarHead, &Country::TechGasMasks,
                                            &Country::TechNuclearShelters};
    return world.custom[setting::massDestruction] == setting::removed && std::ranges::count(ofWarheads, item.level) > 0;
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

int whyNot(const World &world, const TechnologyOrder &order)
{
    const Country country = countryOf(world, order.country);
    const TechnologyItem &item = technologyItem(order.item);
    const i64 price = priceOf(country, item, order.levels);
    const bool possible = isOffered(country, item) && !isBanned(world, item) && price >= 1 && price <= country.Money;
    return possible ? message::none : message::notEnoughMoney;
}

void carryOut(World &world, const TechnologyOrder &order)
{
    Country country = countryOf(world, order.country);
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
    store(world, country);
    // Saves, so everything else must be in its row by now.
    if (country.Mode == mode::president && item.approval > 0)
        UpdateApprovalRating(world, order.country, item.approval);
}

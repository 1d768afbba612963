#include "rules/operations.h"

#include "rules/technology.h"

namespace {

using enum operation::Number;
using enum message::Number;
using enum warWindow::Number;
using enum Reach;

template <auto member> constexpr Need need(i64 least, int otherwise)
{
    return {force::none, least, otherwise, [](const Country &country) -> i64 { return country.*member; }};
}
constexpr auto Rebels = need<&Country::Rebels>, Money = need<&Country::Money>, Energy = need<&Country::TechEnergy>,
               SeaInvasion = need<&Country::TechSeaInvasionOption>, Chemical = need<&Country::TechChemicalWarHead>,
               Biological = need<&Country::TechBiologicalWarHead>, Nuclear = need<&Country::TechNuclearWarHead>;
constexpr Need ballistics = need<&Country::TechBallistic>(1, needsMissileTechnology),
               launched{force::missiles, 1, chooseMissiles},
               anyArmy{force::none, 1, notSoMany, [](const Country &country) -> i64 {
                           return country.Troops + country.APCs + country.Tanks + country.Robots + country.Artillery;
                       }};
constexpr bool unfriendly = true, anybody = false;

// clang-format off
constexpr Operation operations[] = {
    {raidTroops, attacks, byAir, unfriendly, {{force::jets, 75}}, Text::air_raid_on_troops, "war103", Text::about_raid_on_troops, Text::war_after_raid_on_troops},
    {raidIndustry, attacks, byAir, unfriendly, {{force::jets, 50}}, Text::air_raid_on_industry, "war104", Text::about_raid_on_industry, Text::war_after_raid_on_industry},
    {raidCivilians, attacks, byAir, unfriendly, {{force::jets, 25}}, Text::air_raid_on_civilians, "war105", Text::about_raid_on_civilians, Text::war_after_raid_on_civilians, Text::powers_mind_civilian_deaths},
    {raidWarheads, attacks, byAir, unfriendly, {{force::jets, 100}}, Text::raid_on_warheads, "war106", Text::about_raid_on_warheads, Text::war_after_raid_on_warheads},
    {artilleryBarrage, attacks, acrossBorder, unfriendly, {{force::artillery, 24}}, Text::artillery_barrage, "war108", Text::about_artillery_barrage, Text::war_after_barrage},
    {helicopterAttack, attacks, acrossBorder, unfriendly, {{force::helicopters, 12}}, Text::helicopter_attack, "war109", Text::about_helicopter_attack, Text::war_after_helicopter_attack},
    {navalAttack, attacks, bySea, unfriendly, {{force::ships, 1}}, Text::naval_attack, "war110", Text::about_naval_attack, Text::war_after_naval_attack},
    {harbourRaid, attacks, acrossBorder, unfriendly, {{force::troops, 50}}, Text::harbour_raid, "war111", Text::about_harbour_raid, Text::never_means_war},
    {raidMissiles, attacks, byAir, unfriendly, {{force::jets, 50}}, Text::raid_on_missile_sites, "war112", Text::about_raid_on_missiles, Text::war_after_raid_on_missiles},
    {cyberAttack, attacks, anywhere, anybody, {}, Text::cyber_attack_on_weapons, "war113", Text::about_cyber_attack, Text::cyber_attack_brings_no_war},
    {attackRebels, attacks, atHome, anybody, {{force::troops, 20'000}, Rebels(1, noRebels)}, Text::attack_on_rebels, "war_attack_rebels", Text::about_attack_on_rebels, Text::rebels_beaten},
    {submarineRaid, attacks, bySea, unfriendly, {{force::submarines, 3}}, Text::submarine_raid_on_interceptors, "war_stealth_attack", Text::about_submarine_raid, Text::war_after_submarine_raid},
    {blockade, attacks, bySea, unfriendly, {{force::ships, 5}, {force::submarines, 5}}, Text::naval_blockade, "war_storm__at_sea", Text::blockade_after_victory, Text::always_means_war},
    {falseFlagRaid, attacks, acrossBorder, unfriendly, {{force::troops, 50}}, Text::false_flag_commando_raid, "war_commando_attack", Text::about_false_flag_raid, Text::war_after_false_flag_raid},
    {seaInvasion, attacks, bySea, unfriendly, {SeaInvasion(1, needsSeaInvasionLevel)}, Text::start_a_sea_invasion, "war_sea_invade", Text::forces_landed_per_level, Text::war_at_once},
    {endSeaInvasion, attacks, anywhere, anybody, {}, Text::end_the_sea_invasion, "war_sea_invade", Text::about_withdrawing_everything},
    {hurricane, attacks, anywhere, anybody, {Energy(3, needsEnergyLevel3), Money(hurricanePrice, notEnoughMoney)}, Text::hurricane_strike, "war130", Text::about_hurricane},
    {droneAttack, attacks, byAir, unfriendly, {{force::drones, 12}}, Text::drone_attack, "war_drones_attack", Text::about_drone_attack, Text::war_after_drone_attack},

    {explosiveMissiles, missiles, anywhere, unfriendly, {ballistics, launched}, Text::conventional_warheads, "war5", Text::about_explosive_missiles, Text::war_after_missiles, Text::missile_deaths_lower_relations},
    {missilesOnTroops, missiles, anywhere, anybody, {ballistics, launched}, Text::strike_on_troops, "war10", Text::about_missiles_on_troops, Text::war_after_missiles},
    {chemicalMissiles, missiles, anywhere, unfriendly, {ballistics, launched, Chemical(chemicalReady, chemicalWarheadsNotReady)}, Text::chemical_warheads, "war6", Text::about_chemical_missiles, Text::war_after_missiles, Text::powers_mind_civilian_deaths},
    {biologicalMissiles, missiles, anywhere, unfriendly, {ballistics, launched, Biological(biologicalReady, biologicalWarheadsNotReady)}, Text::biological_warheads, "war7", Text::about_biological_missiles, Text::war_after_missiles, Text::powers_mind_civilian_deaths},
    {nuclearMissiles, missiles, anywhere, unfriendly, {ballistics, launched, Nuclear(nuclearReady, nuclearWarheadsNotReady)}, Text::nuclear_warheads, "war9", Text::about_nuclear_missiles, Text::war_after_missiles, Text::powers_mind_civilian_deaths},

    {moveEverything, movements, acrossBorder, anybody, {anyArmy}, Text::deploy_all_forces, "war101", Text::what_forces_do_there},
    {moveTroops, movements, acrossBorder, anybody, {{force::troops, 20'000}}, Text::deploy_20000_troops, "war102", Text::what_forces_do_there},
    {move10, movements, acrossBorder, anybody, {anyArmy}, Text::deploy_10_percent, "war102", Text::what_forces_do_there},
    {move25, movements, acrossBorder, anybody, {anyArmy}, Text::deploy_25_percent, "war102", Text::what_forces_do_there},
    {move50, movements, acrossBorder, anybody, {anyArmy}, Text::deploy_50_percent, "war102", Text::what_forces_do_there},
    {move75, movements, acrossBorder, anybody, {anyArmy}, Text::deploy_75_percent, "war102", Text::what_forces_do_there},
    {move90, movements, acrossBorder, anybody, {anyArmy}, Text::deploy_90_percent, "war102", Text::what_forces_do_there},
    {bringEverythingBack, movements, anywhere, anybody, {}, Text::withdraw_all_forces, "war107", Text::about_withdrawing_everything},
    {bringBack10, movements, anywhere, anybody, {}, Text::withdraw_10_percent, "war107", Text::about_withdrawing_a_share},
    {bringBack25, movements, anywhere, anybody, {}, Text::withdraw_25_percent, "war107", Text::about_withdrawing_a_share},
    {bringBack50, movements, anywhere, anybody, {}, Text::withdraw_50_percent, "war107", Text::about_withdrawing_a_share},
    {bringBack75, movements, anywhere, anybody, {}, Text::withdraw_75_percent, "war107", Text::about_withdrawing_a_share},
    {bringBackFromEveryBorder, movements, atHome, anybody, {}, Text::withdraw_from_every_border, "war107", Text::about_withdrawing_from_all},
};
// clang-format on
constexpr Operation noOperation{0, 0, anywhere, anybody, {}, Text::choose, "icon_commit_war"};

} // namespace

i64 Need::owned(const Country &country) const
{
    return value ? value(country) : force == force::none ? 0 : forceOf(force).count(country);
}

std::span<const Operation> allOperations() { return operations; }

const Operation &operationNumbered(int id)
{
    const auto found = std::ranges::find(operations, id, &Operation::id);
    return found == std::end(operations) ? noOperation : *found;
}

int lacking(const Country &X, const Operation &operation)
{
    for (const Need &need : operation.needs)
        if (need.owned(X) < need.least)
            return need.otherwise;
    return message::none;
}

int outOfReach(const Country &X, const Operation &operation, bool commonBorder)
{
    if (commonBorder)
        return none;
    if (operation.reach == acrossBorder)
        return noCommonBorder;
    return operation.reach == byAir && X.AircraftCarriers < 1 ? outOfFlyingRange : none;
}

int noCoastThere(const Operation &operation, Map::Relations relations, int target)
{
    const bool needsCoast = operation.reach == bySea || operation.id == harbourRaid;
    return needsCoast && Map::checkIfNoSea(relations, target) ? noCoast : none;
}

int protection(const Country &target, const Operation &operation)
{
    switch (operation.id) {
    case hurricane: return target.TechBlackout >= 1 ? protectedByBlackout : none;
    case chemicalMissiles:
    case biologicalMissiles: return target.TechGasMasks >= 1 ? protectedByGasMasks : none;
    case nuclearMissiles: return target.TechNuclearShelters >= 1 ? protectedByShelters : none;
    default: return none;
    }
}

std::vector<int> forcesAgainst(const Operation &operation)
{
    using namespace force;
    switch (operation.id) {
    case raidTroops: return {antiAir, troops, APCs, tanks};
    case raidIndustry:
    case raidCivilians:
    case raidWarheads: return {antiAir};
    case droneAttack: return {antiAir, troops, APCs};
    case helicopterAttack: return {antiAir, APCs, tanks, robots, artillery};
    case raidMissiles: return {jets, force::missiles};
    case artilleryBarrage: return {artillery, troops};
    case navalAttack: return {ships, troops};
    case harbourRaid: return {troops, ships};
    case falseFlagRaid: return {troops};
    case submarineRaid: return {submarines, interceptors};
    case blockade: return {ships, submarines, carriers};
    case seaInvasion: return {ships, submarines, carriers, troops, APCs, tanks, robots};
    case missilesOnTroops: return {interceptors, troops};
    case explosiveMissiles:
    case chemicalMissiles:
    case biologicalMissiles:
    case nuclearMissiles: return {interceptors};
    default: return {};
    }
}

bool warheadReady(const Country &X, int missiles)
{
    const Need &warhead = operationNumbered(missiles).needs[2];
    return warhead.owned(X) >= warhead.least;
}

bool startsFromCarriers(const Country &X, const Operation &operation, bool commonBorder)
{
    return operation.reach == byAir && !commonBorder && X.AircraftCarriers >= 1 && X.TechAircraftCarriers >= 1;
}

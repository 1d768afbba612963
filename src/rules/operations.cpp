#include "rules/operations.h"

#include "state/functions.h"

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
               launched{force::missiles, 1, chooseMissiles};
constexpr bool unfriendly = true, anybody = false;

// clang-format off
constexpr Operation operations[] = {
    {raidTroops, attacks, byAir, unfriendly, {{force::jets, 75}}, Text::GAMEDETX262, "war103", Text::GAMEUPDATE1075, Text::GAMEUPDATE1078},
    {raidIndustry, attacks, byAir, unfriendly, {{force::jets, 50}}, Text::GAMEDETX258, "war104", Text::GAMEUPDATE1080, Text::GAMEUPDATE1082},
    {raidCivilians, attacks, byAir, unfriendly, {{force::jets, 25}}, Text::GAMEDETX251, "war105", Text::GAMEUPDATE1083, Text::GAMEUPDATE1085},
    {raidWarheads, attacks, byAir, unfriendly, {{force::jets, 100}}, Text::GAMEDETX267, "war106", Text::GAMEDETX268, Text::GAMEDETX270},
    {artilleryBarrage, attacks, acrossBorder, unfriendly, {{force::artillery, 24}}, Text::war_type10, "war108", Text::game_instructions609, Text::game_instructions611},
    {helicopterAttack, attacks, acrossBorder, unfriendly, {{force::helicopters, 12}}, Text::war_type11, "war109", Text::game_instructions613, Text::game_instructions616},
    {navalAttack, attacks, anywhere, unfriendly, {{force::ships, 1}}, Text::war_type4, "war110", Text::game_instructions280, Text::game_instructions283},
    {harbourRaid, attacks, acrossBorder, unfriendly, {{force::troops, 50}}, Text::war_type6, "war111", Text::game_instructions533, Text::game_instructions536},
    {raidMissiles, attacks, byAir, unfriendly, {{force::jets, 50}}, Text::war_type7, "war112", Text::game_instructions539, Text::game_instructions542},
    {cyberAttack, attacks, anywhere, anybody, {}, Text::new_update3, "war113", Text::new_update4, Text::new_update8},
    {attackRebels, attacks, atHome, anybody, {{force::troops, 20'000}, Rebels(1, noRebels)}, Text::GAMEDETX500, "war_attack_rebels", Text::GAMEUPDATE1108, Text::GAMEUPDATE1110},
    {submarineRaid, attacks, anywhere, unfriendly, {{force::submarines, 3}}, Text::GAMEDETX507, "war_stealth_attack", Text::GAMEDETX508, Text::GAMEDETX512},
    {blockade, attacks, anywhere, unfriendly, {{force::ships, 5}, {force::submarines, 5}}, Text::GAMEDETX513, "war_storm__at_sea", Text::GAMEDETX516, Text::GAMEDETX518},
    {falseFlagRaid, attacks, acrossBorder, unfriendly, {{force::troops, 50}}, Text::GAMEDETX519, "war_commando_attack", Text::GAMEDETX520, Text::GAMEDETX522},
    {seaInvasion, attacks, anywhere, unfriendly, {SeaInvasion(1, needsSeaInvasionLevel)}, Text::GAMEDETX730, "war_sea_invade", Text::GAMEUPDATE1117, Text::GAMEUPDATE1118},
    {endSeaInvasion, attacks, anywhere, anybody, {}, Text::GAMEDETX723, "war_sea_invade", Text::GAMEUPDATE1103},
    {hurricane, attacks, anywhere, anybody, {Energy(3, needsEnergyLevel3), Money(hurricanePrice, notEnoughMoney)}, Text::GAMEDETX586, "war130", Text::GAMEUPDATE1125},
    {droneAttack, attacks, byAir, unfriendly, {{force::drones, 12}}, Text::GAMEUPDATE1027, "war_drones_attack", Text::GAMEUPDATE1028, Text::GAMEUPDATE1197},

    {explosiveMissiles, missiles, anywhere, unfriendly, {ballistics, launched}, Text::warhead_type1, "war5", Text::GAMEUPDATE1094, Text::GAMEUPDATE1090},
    {missilesOnTroops, missiles, anywhere, anybody, {ballistics, launched}, Text::new_update1, "war10", Text::new_update2, Text::GAMEUPDATE1090},
    {chemicalMissiles, missiles, anywhere, unfriendly, {ballistics, launched, Chemical(25, chemicalWarheadsNotReady)}, Text::chemical, "war6", Text::GAMEUPDATE1095, Text::GAMEUPDATE1090},
    {biologicalMissiles, missiles, anywhere, unfriendly, {ballistics, launched, Biological(35, biologicalWarheadsNotReady)}, Text::biological, "war7", Text::GAMEUPDATE1096, Text::GAMEUPDATE1090},
    {nuclearMissiles, missiles, anywhere, unfriendly, {ballistics, launched, Nuclear(50, nuclearWarheadsNotReady)}, Text::warhead_type2, "war9", Text::GAMEUPDATE1097, Text::GAMEUPDATE1090},

    {moveEverything, movements, acrossBorder, anybody, {}, Text::GAMEDETX291, "war101", Text::GAMEUPDATE1099},
    {moveTroops, movements, acrossBorder, anybody, {{force::troops, 20'000}}, Text::GAMEDETX287, "war102", Text::GAMEUPDATE1099},
    {move10, movements, acrossBorder, anybody, {}, Text::GAMEDETX678, "war102", Text::GAMEUPDATE1099},
    {move25, movements, acrossBorder, anybody, {}, Text::GAMEDETX679, "war102", Text::GAMEUPDATE1099},
    {move50, movements, acrossBorder, anybody, {}, Text::GAMEDETX680, "war102", Text::GAMEUPDATE1099},
    {move75, movements, acrossBorder, anybody, {}, Text::GAMEDETX681, "war102", Text::GAMEUPDATE1099},
    {move90, movements, acrossBorder, anybody, {}, Text::GAMEDETX682, "war102", Text::GAMEUPDATE1099},
    {bringEverythingBack, movements, anywhere, anybody, {}, Text::GAMEDETX299, "war107", Text::GAMEUPDATE1103},
    {bringBack10, movements, anywhere, anybody, {}, Text::bring_forces2, "war107", Text::GAMEUPDATE1104},
    {bringBack25, movements, anywhere, anybody, {}, Text::bring_forces3, "war107", Text::GAMEUPDATE1104},
    {bringBack50, movements, anywhere, anybody, {}, Text::bring_forces4, "war107", Text::GAMEUPDATE1104},
    {bringBack75, movements, anywhere, anybody, {}, Text::bring_forces5, "war107", Text::GAMEUPDATE1104},
    {bringBackFromEveryBorder, movements, atHome, anybody, {}, Text::bring_forces1, "war107", Text::GAMEUPDATE1105},
};
// clang-format on
constexpr Operation noOperation{0, 0, anywhere, anybody, {}, Text::select, "icon_commit_war"};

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

std::string warOperationTypeText(int operation) { return textOf(operationNumbered(operation).name); }
std::string warOperationTypeImage(int operation) { return drawable(operationNumbered(operation).picture); }

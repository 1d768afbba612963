#include "rules/war.h"

#include "platform/random.h"
#include "rules/battles.h"
#include "state/functions.h"

#include <utility>

using Battle = WarReport (*)(Side &, Side &, const Attack &);

template <auto battle> static WarReport just(Side &X, Side &Y, const Attack &) { return battle(X, Y); }
static WarReport raid(Side &X, Side &Y, const Attack &attack) { return BombingRaid(X, Y, attack.operation); }
static WarReport missiles(Side &X, Side &Y, const Attack &attack)
{
    return BallisticMissilesLaunch(X, Y, attack.operation, attack.missiles);
}

/// What a battle leads to when it is won, and when it is lost.
struct Stakes {
    int id;
    Battle battle;
    int warWon, warLost; ///< the chance, of 100, that the target declares war
    int scoreWon, scoreLost;
    int Country::*aircraft = nullptr; ///< may start from carriers
    int places = 0;                   ///< of a carrier, for each of its levels
};

using enum operation::Number;

constexpr Stakes operations[] = {
    {explosiveMissiles, missiles, 99, 60, 0, -100},
    {chemicalMissiles, missiles, 99, 60, 0, -100},
    {biologicalMissiles, missiles, 99, 60, 0, -100},
    {nuclearMissiles, missiles, 99, 60, 0, -100},
    {missilesOnTroops, missiles, 99, 60, 0, -100},
    {raidTroops, raid, 40, 7, 200, -100, &Country::Jets, 10},
    {raidIndustry, raid, 55, 15, 150, -75, &Country::Jets, 10},
    {raidCivilians, raid, 99, 35, 100, -50, &Country::Jets, 10},
    {raidWarheads, raid, 25, 3, 500, -250, &Country::Jets, 10},
    {artilleryBarrage, just<ArtilleryBarrage>, 27, 5, 50, -25},
    {helicopterAttack, just<SeekAndDestroy>, 30, 7, 150, -75},
    {navalAttack, just<NavalAttack>, 20, 3, 300, -150},
    {harbourRaid, just<DeepSea>, 1, 1, 80, -25},
    {raidMissiles, just<Blackjack>, 20, 10, 500, -250, &Country::Jets, 1},
    {cyberAttack, just<CyberAttackTechnologies>, 0, 0, 50, 0},
    {attackRebels, just<RebelsAttack>, 0, 0, 20, -10},
    {submarineRaid, just<StealthAttack>, 1, 40, 400, -200},
    {blockade, just<SeaPowerBattle>, 100, 100, 550, -275},
    {falseFlagRaid, just<CommandoAttack>, 1, 25, 90, -30},
    {hurricane, just<Hurricane>, 0, 0, 250, 0},
    {droneAttack, just<SwarmOfAttackDrones>, 7, 7, 75, 75, &Country::UAVs, 10},
};

static const Stakes *stakesOf(int operation)
{
    const auto stakes = std::ranges::find(operations, operation, &Stakes::id);
    return stakes == std::end(operations) ? nullptr : stakes;
}

int aircraftOnCarriers(const Country &X, int operation)
{
    const Stakes *stakes = stakesOf(operation);
    return stakes && stakes->aircraft ? carried(X, X.*stakes->aircraft, stakes->places) : 0;
}

static void lowerRelation(int &relation, int step) { relation = relation > step ? relation - step : 1; }

/// Aircraft for which the carriers have no place stay behind.
static WarReport fight(const Stakes &stakes, Side &X, Side &Y, const Attack &attack)
{
    if (!stakes.aircraft || !attack.fromCarriers)
        return stakes.battle(X, Y, attack);
    int &aircraft = X.has.*stakes.aircraft;
    const int behind = aircraft - aircraftOnCarriers(X.has, stakes.id);
    aircraft -= behind;
    const WarReport report = stakes.battle(X, Y, attack);
    aircraft += behind;
    return report;
}

/// The outside powers resent dead civilians.
static void resentDeaths(Country &attacker, i64 deaths)
{
    if (deaths < 1)
        return;
    const int step = deaths <= 10'000 ? 1 : deaths <= 100'000 ? 2 : deaths <= 500'000 ? 3 : deaths <= 1'000'000 ? 4 : 7;
    for (const auto power : relationsWithPowers)
        lowerRelation(attacker.*power, step);
}

/// An attack on rebels may offend an outside power, or all of them.
static void offendOutsidePower(Country &attacker, WarReport &war)
{
    war.RandomChanceForDecreaseRelations = static_cast<int>(drawBetween(1, 100));
    if (war.RandomChanceForDecreaseRelations > 5)
        return;
    const auto picked = (drawBetween(1, 100) - 1) / 20;
    if (int &relation = attacker.*relationsWithPowers[picked]; relation >= 2) {
        war.SuperPowerSelect = static_cast<int>(picked) + 1;
        --relation;
        return;
    }
    war.SuperPowerSelect = 5;
    for (const auto power : relationsWithPowers)
        lowerRelation(attacker.*power, 1);
}

/// A strike with missiles scores by its victims.
static int newScore(const Stakes &stakes, int score, const WarReport &war)
{
    const i64 victims = stakes.battle == missiles ? (war.lostY.Troops + war.lostY.Civilians) / 100 : 0;
    const i64 change = war.WarWin ? stakes.scoreWon + victims : stakes.scoreLost;
    return change < 0 ? std::max<int>(saturated(score + change), 0) : saturated(score + change);
}

WarResult WarOP(const Country &X, const Country &Y, const Attack &attack)
{
    const Stakes *stakes = stakesOf(attack.operation);
    if (!stakes)
        return {X, Y, {}};
    Side attacker{X}, target{Y, attack.landY};
    WarReport war = fight(*stakes, attacker, target, attack);
    war.lostX = attacker.lost;
    war.lostY = target.lost;

    if (attack.operation != hurricane)
        resentDeaths(attacker.has, war.lostY.Civilians);
    if (attack.operation == attackRebels)
        offendOutsidePower(attacker.has, war);
    war.ChanceForWar = war.WarWin ? stakes->warWon : stakes->warLost;
    war.WarStatus = war.ChanceForWar >= 2 && drawBetween(1, 100) <= war.ChanceForWar;
    attacker.has.Score = newScore(*stakes, X.Score, war);
    return {std::move(attacker.has), std::move(target.has), war};
}

#include "rules/war.h"

#include "platform/random.h"
#include "rules/battles.h"
#include "state/functions.h"
#include "state/map.h"

#include <utility>

using Battle = WarReport (*)(Side &, Side &, const WarOrder &);

template <auto battle> static WarReport just(Side &X, Side &Y, const WarOrder &) { return battle(X, Y); }
static WarReport raid(Side &X, Side &Y, const WarOrder &order) { return BombingRaid(X, Y, order.operation); }
static WarReport missiles(Side &X, Side &Y, const WarOrder &order)
{
    return BallisticMissilesLaunch(X, Y, order.operation, order.missiles);
}

/// What a battle leads to when it is won, and when it is lost.
struct Operation {
    int id;
    Battle battle;
    int warWon, warLost; ///< the chance, of 100, that the target declares war
    int scoreWon, scoreLost;
    int Country::*aircraft = nullptr; ///< may start from carriers
    int places = 0;                   ///< of a carrier, for each of its levels
};
constexpr int rebelsAttack = 120, hurricane = 130;
constexpr Operation operations[] = {
    {5, missiles, 99, 60, 0, -100},
    {6, missiles, 99, 60, 0, -100},
    {7, missiles, 99, 60, 0, -100},
    {9, missiles, 99, 60, 0, -100},
    {10, missiles, 99, 60, 0, -100},
    {103, raid, 40, 7, 200, -100, &Country::Jets, 10},
    {104, raid, 55, 15, 150, -75, &Country::Jets, 10},
    {105, raid, 99, 35, 100, -50, &Country::Jets, 10},
    {106, raid, 25, 3, 500, -250, &Country::Jets, 10},
    {108, just<ArtilleryBarrage>, 27, 5, 50, -25},
    {109, just<SeekAndDestroy>, 30, 7, 150, -75},
    {110, just<NavalAttack>, 20, 3, 300, -150},
    {111, just<DeepSea>, 1, 1, 80, -25},
    {112, just<Blackjack>, 20, 10, 500, -250, &Country::Jets, 1},
    {113, just<CyberAttackTechnologies>, 0, 0, 50, 0},
    {rebelsAttack, just<RebelsAttack>, 0, 0, 20, -10},
    {121, just<StealthAttack>, 1, 40, 400, -200},
    {122, just<SeaPowerBattle>, 100, 100, 550, -275},
    {123, just<CommandoAttack>, 1, 25, 90, -30},
    {hurricane, just<Hurricane>, 0, 0, 250, 0},
    {140, just<SwarmOfAttackDrones>, 7, 7, 75, 75, &Country::UAVs, 10},
};

static void lowerRelation(int &relation, int step) { relation = relation > step ? relation - step : 1; }

/// Aircraft for which the carriers have no place stay behind.
static WarReport fight(const Operation &operation, Side &X, Side &Y, const WarOrder &order)
{
    if (!operation.aircraft || order.borderAction != 3)
        return operation.battle(X, Y, order);
    int &aircraft = X.has.*operation.aircraft;
    const int behind = aircraft - carried(X.has, aircraft, operation.places);
    aircraft -= behind;
    const WarReport report = operation.battle(X, Y, order);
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
    war.RandomChanceForDecreaseRelations = static_cast<int>(generateNum(100, 1));
    if (war.RandomChanceForDecreaseRelations > 5)
        return;
    const auto picked = (generateNum(100, 1) - 1) / 20;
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
static int newScore(const Operation &operation, int score, const WarReport &war)
{
    const i64 victims = operation.battle == missiles ? (war.lostY.Troops + war.lostY.Civilians) / 100 : 0;
    const i64 change = war.WarWin ? operation.scoreWon + victims : operation.scoreLost;
    return change < 0 ? std::max<int>(saturated(score + change), 0) : saturated(score + change);
}

WarResult WarOP(const Country &X, const Country &Y, const WarOrder &order)
{
    const auto operation = std::ranges::find(operations, order.operation, &Operation::id);
    if (operation == std::end(operations))
        return {X, Y, {}};
    Side attacker{X}, target{Y, order.landY};
    WarReport war = fight(*operation, attacker, target, order);
    war.lostX = attacker.lost;
    war.lostY = target.lost;

    if (order.operation != hurricane)
        resentDeaths(attacker.has, war.lostY.Civilians);
    if (order.operation == rebelsAttack)
        offendOutsidePower(attacker.has, war);
    war.ChanceForWar = war.WarWin ? operation->warWon : operation->warLost;
    war.WarStatus = war.ChanceForWar >= 2 && generateNum(100, 1) <= war.ChanceForWar;
    attacker.has.Score = newScore(*operation, X.Score, war);
    return {std::move(attacker.has), std::move(target.has), war};
}

static void markWar(PerCountry<int> &relations, int enemy)
{
    if (enemy >= 1 && enemy <= countries)
        relations[static_cast<std::size_t>(enemy)] = 1;
}

void WarOP(Vantor_Handler &h, int missiles)
{
    const int attacker = h.X.PlayerID, target = h.Y.PlayerID;
    const int landY = Map::CountryLandMass(h.relationsY.ID, target);
    WarResult result = WarOP(h.X, h.Y, {h.selectedMission, h.borderAction, missiles, landY});
    h.X = std::move(result.X);
    h.Y = std::move(result.Y);
    h.war = result.war;
    h.attackerID = attacker;
    h.defenderID = target;

    if (h.war.WarStatus) {
        markWar(h.relationsX.ID, target);
        markWar(h.relationsY.ID, attacker);
    }
    h.relationsX.Data = Cells<int>(h.relationsX.ID);
    h.relationsY.Data = Cells<int>(h.relationsY.ID);
}

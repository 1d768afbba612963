#include "rules/full_scale_attack.h"

#include "platform/random.h"
#include "rules/battles.h"
#include "state/functions.h"

#include <utility>

/// Who won on land, after everything that flies, shoots or swims has had its turn.
static WarReport fightEverywhere(Side &attacker, Side &defender)
{
    BombingRaid(attacker, defender, operation::raidTroops);
    BombingRaid(defender, attacker, operation::raidTroops);
    SeekAndDestroy(attacker, defender);
    SeekAndDestroy(defender, attacker);
    ArtilleryBarrage(attacker, defender);
    ArtilleryBarrage(defender, attacker);
    SubmarinesAttack(attacker, defender);
    SubmarinesAttack(defender, attacker);
    NavalAttack(attacker, defender);
    NavalAttack(defender, attacker);
    return LandPowerBattle(attacker, defender);
}

/// By sea, only the jets that carriers hold take part; anti-air and helicopters stay at home.
static WarReport fightFromTheSea(Side &attacker, Side &defender)
{
    Country &has = attacker.has;
    const int jetsAtHome = has.Jets - carried(has, has.Jets, 10);
    const int antiAir = std::exchange(has.AntiAir, 0), helicopters = std::exchange(has.Helicopters, 0);
    has.Jets -= jetsAtHome;
    const WarReport report = fightEverywhere(attacker, defender);
    has.Jets += jetsAtHome;
    has.AntiAir = antiAir;
    has.Helicopters = helicopters;
    return report;
}

/// 1 to 9: how many more troops the beaten side lost than the other.
static int levelOf(i64 lostMore)
{
    constexpr int steps[] = {0, 5'000, 10'000, 20'000, 35'000, 50'000, 75'000, 100'000};
    return 1 + static_cast<int>(std::ranges::lower_bound(steps, lostMore) - steps);
}

/// A beaten country is conquered when hardly anybody is left to defend it.
static int levelOfWinning(const Side &attacker, const Side &defender, bool landWon, bool seaInvasion)
{
    constexpr i64 fewTroops = 10'000, fewReserves = 100'000;
    const i64 troopsX = attacker.has.Troops, troopsY = defender.has.Troops;
    const i64 lostMoreY = defender.lost.Troops - attacker.lost.Troops;
    if (landWon && troopsX >= 1) {
        if (troopsY <= fewTroops)
            return defender.has.Reserves <= fewReserves ? 10 : 0;
        return levelOf(lostMoreY);
    }
    if (troopsY < 1)
        return 0;
    if (troopsX > fewTroops)
        return levelOf(-lostMoreY);
    return !landWon && !seaInvasion && attacker.has.Reserves <= fewReserves ? 10 : 0;
}

/// Some of the soldiers that a side lost were captured.
static int capture(Losses &lost)
{
    constexpr int chance = 30;
    constexpr float share = 0.05f;
    if (lost.Troops <= 100 || drawBetween(1, 100) > chance)
        return 0;
    const int captured = saturated(static_cast<i64>(static_cast<float>(lost.Troops) * share));
    lost.Troops -= captured;
    return captured;
}

WarResult FullScaleAttack(Side attacker, Side defender, bool seaInvasion)
{
    WarReport war = seaInvasion ? fightFromTheSea(attacker, defender) : fightEverywhere(attacker, defender);
    war.BlockadeX = canBlockade(defender, attacker);
    war.BlockadeY = canBlockade(attacker, defender);
    war.LevelWinning = levelOfWinning(attacker, defender, war.WarWin, seaInvasion);
    war.TroopsCapturedX = capture(attacker.lost);
    war.TroopsCapturedY = capture(defender.lost);
    war.lostX = attacker.lost;
    war.lostY = defender.lost;
    return {std::move(attacker.has), std::move(defender.has), war};
}

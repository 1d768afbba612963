#include "rules/battles.h"

#include "platform/random.h"

#include <cmath>

constexpr OddsTable navalOdds{
    .unopposed = {100, 0, 0, 4},
    .attackerStronger = {{1, {40, 4, 4, 6}}, {2, {75, 7, 4, 5}}, {anyRatio, {100, -15, 3, 4}}},
    .targetStronger = {{1, {55, 3, 5, 9}}, {2, {20, 4, -10, 15}}, {anyRatio, {0, 1, 0, 0}}},
};
constexpr Skill seamanship{operation::navalAttack, Text::warships};

/// A single ship or submarine at risk is lost without a draw.
template <class Unit> static void loseVessels(Side &side, const Unit &unit, int divisor)
{
    const i64 risk = atRisk(side.has.*unit.count, divisor);
    if (risk == 1)
        lose(side, unit, 1);
    else
        loseAtRisk(side, unit, risk, 2);
}

WarReport NavalAttack(Side &attacker, Side &target)
{
    const i64 ships = strength(attacker, units::Ships, seamanship);
    const Odds &odds = navalOdds.of(ships, strength(target, units::Ships, seamanship));
    const i64 troopsAtRisk = atRisk(target.has.Troops, odds.troops);
    const i64 killed = troopsAtRisk > 1 ? lose(target, units::Troops, drawUpTo(std::min(troopsAtRisk, 50 * ships))) : 0;
    loseVessels(target, units::Ships, odds.target);
    loseVessels(attacker, units::Ships, odds.attacker);

    WarReport report = drawWinner(odds.chance);
    report.WarWin = report.WarWin && killed > 0;
    return report;
}

constexpr OddsTable submarineOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {40, 6, 6}}, {2, {75, 9, 4}}, {4, {100, -15, 3}}, {anyRatio, {100, 0, 2}}},
    .targetStronger = {{1, {30, 5, 8}}, {2, {10, 4, -15}}, {4, {0, 3, -25}}, {anyRatio, {0, 2, 0}}},
};
constexpr Skill diving{.unit = Text::submarines};

static WarReport fightUnderWater(Side &attacker, Side &target)
{
    const Odds &odds =
        submarineOdds.of(strength(attacker, units::Submarines, diving), strength(target, units::Submarines, diving));
    loseVessels(attacker, units::Submarines, odds.attacker);
    loseVessels(target, units::Submarines, odds.target);
    return drawWinner(odds.chance);
}

WarReport StealthAttack(Side &attacker, Side &target)
{
    WarReport report = fightUnderWater(attacker, target);
    const i64 left = attacker.has.Submarines;
    if (report.WarWin)
        report.WarWin = left > 0 && lose(target, units::AntiBallisticMissiles, drawUpTo(10 * left)) > 0;
    return report;
}

WarReport SubmarinesAttack(Side &attacker, Side &target)
{
    WarReport report = fightUnderWater(attacker, target);
    const i64 left = attacker.has.Submarines;
    if (!report.WarWin || left < 1) {
        report.WarWin = 0;
        return report;
    }
    const i64 ships = target.has.Ships > 0 ? lose(target, units::Ships, drawUpTo(2 * left)) : 0;
    const i64 carriers = target.has.AircraftCarriers > 0 ? lose(target, units::AircraftCarriers, drawBetween(0, 3)) : 0;
    report.WarWin = ships + carriers > 0;
    return report;
}

constexpr OddsTable seaOdds{
    .unopposed = {100, 0, 1},
    .powerless = {0, 1, 0},
    .attackerStronger = {{1, {40, 5, 4}},
                         {2, {60, 15, 3}},
                         {3, {70, 50, 2}},
                         {4, {80, 100, 1}},
                         {10, {100, 250, 1}},
                         {anyRatio, {100, 0, 1}}},
    .targetStronger = {{1, {35, 4, 5}}, {2, {15, 3, 25}}, {4, {0, 2, 70}}, {10, {0, 1, 250}}, {anyRatio, {0, 1, 0}}},
};

static i64 seaPower(const Side &side)
{
    const auto led = [](Text unit) { return Skill{operation::blockade, unit}; };
    return 2 * strength(side, units::Ships, led(Text::warships)) +
           3 * strength(side, units::Submarines, led(Text::submarines)) +
           15 * strength(side, units::AircraftCarriers, led(Text::aircraft_carriers));
}

WarReport SeaPowerBattle(Side &attacker, Side &target)
{
    // Far from home an attacker fights with a quarter of its power.
    const auto attackerPower = std::llrint(static_cast<float>(seaPower(attacker)) * 0.25f);
    const Odds &odds = seaOdds.of(attackerPower, seaPower(target));
    // Unlike elsewhere, fleets smaller than the divisor risk nothing.
    const auto loseShare = [](Side &side, const auto &unit, int divisor) {
        loseAtRisk(side, unit, divisor ? side.has.*unit.count / divisor : 0, 1);
    };
    const auto bothLose = [&](const auto &unit) {
        loseShare(attacker, unit, odds.attacker);
        loseShare(target, unit, odds.target);
    };
    bothLose(units::Ships);
    bothLose(units::Submarines);
    bothLose(units::AircraftCarriers);

    WarReport report = drawWinner(odds.chance);
    report.BlockadeY = report.WarWin && canBlockade(attacker, target);
    return report;
}

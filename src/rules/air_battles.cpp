#include "rules/battles.h"

#include <cmath>

/// From that land on a country is too large to be covered, and its anti-air counts for less.
static i64 antiAirStrength(const Side &target, int largeLand)
{
    const i64 full = strength(target, units::AntiAir, {.unit = Text::anti_aircraft_units});
    if (target.land < largeLand)
        return full;
    const auto spread = static_cast<float>(std::sqrt(std::sqrt(static_cast<double>(target.land / 1000))));
    return static_cast<i64>(static_cast<float>(full) / spread);
}

static i64 bombArmy(Side &target, i64 jets, i64 jetsStrength)
{
    const i64 troops = strike(target, units::Troops, 8 * jetsStrength + 1);
    const i64 APCs = strike(target, units::APCs, 2 * jets + 1);
    return troops + APCs + strike(target, units::Tanks, jets + 1);
}

/// Ends something for good, whatever its level was.
static bool destroy(Side &target, const Unit<int, int> &facility)
{
    int &level = target.has.*facility.count;
    if (level < 1)
        return false;
    level = 0;
    target.lost.*facility.lost = 1;
    return true;
}

/// Hits what was aimed at or, where there is none, the first that there is.
static i64 bombIndustry(Side &target, int &aim)
{
    aim = static_cast<int>(drawUpTo(101));
    const Country &has = target.has;
    const bool standing[] = {has.TechIndustry >= 2, has.TechMilitaryIndustry >= 2, has.TechBanks >= 1};
    std::ptrdiff_t hit = aim <= 33 ? 0 : aim <= 60 ? 1 : 2;
    if (!standing[hit])
        hit = std::ranges::find(standing, true) - standing;
    if (hit == 0)
        return strike(target, units::Industry, std::min(has.TechIndustry, 10) + 1);
    if (hit == 1)
        return strike(target, units::MilitaryIndustry, std::min(has.TechMilitaryIndustry, 10) + 1);
    return hit == 2 && destroy(target, units::Banks);
}

static bool bombProgrammes(Side &target)
{
    return destroy(target, units::Nuclear) || destroy(target, units::Biological) || destroy(target, units::Chemical);
}

/// How much the bombs of a won raid destroy.
static i64 bomb(Side &target, int operation, i64 jets, i64 jetsStrength, WarReport &report)
{
    switch (operation) {
    case operation::raidTroops: return bombArmy(target, jets, jetsStrength);
    case operation::raidIndustry: return bombIndustry(target, report.RandomIndustrialTarget);
    case operation::raidCivilians: return lose(target, units::Civilians, drawUpTo(100 * jets + 1));
    default: return bombProgrammes(target);
    }
}

constexpr OddsTable raidOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {50, 5}}, {2, {75, 12}}, {anyRatio, {90, 25}}},
    .targetStronger = {{1, {40, 4}}, {2, {30, 3}}, {anyRatio, {20, 2}}},
};

WarReport BombingRaid(Side &attacker, Side &target, int operation)
{
    const i64 sent = attacker.has.Jets;
    const i64 jets = strength(attacker, units::Jets, {operation, Text::jets});
    const Odds &odds = raidOdds.of(jets, antiAirStrength(target, 101'000));

    WarReport report = drawWinner(odds.chance);
    i64 damage = report.WarWin ? bomb(target, operation, sent, jets, report) : 0;
    // Whoever won, jets and guns have met. The guns count as a target of a raid on the army.
    if (jets >= 1 && target.has.AntiAir > 0) {
        loseAtRisk(attacker, units::Jets, atRisk(sent, odds.attacker), 1);
        const i64 guns = lose(target, units::AntiAir, drawUpTo(i64{attacker.has.Jets} + 1));
        damage += operation == operation::raidTroops ? guns : 0;
    }
    report.WarWin = report.WarWin && damage > 0;
    return report;
}

constexpr OddsTable droneOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {50, 5}}, {2, {75, 9}}, {anyRatio, {90, 12}}},
    .targetStronger = {{1, {40, 4}}, {2, {30, 3}}, {anyRatio, {20, 2}}},
};

WarReport SwarmOfAttackDrones(Side &attacker, Side &target)
{
    const i64 sent = attacker.has.UAVs;
    const i64 drones = strength(attacker, units::UAVs, {operation::droneAttack, Text::drones});
    const Odds &odds = droneOdds.of(drones, antiAirStrength(target, 10'001'000));

    WarReport report = drawWinner(odds.chance);
    if (report.WarWin) {
        const i64 troops = strike(target, units::Troops, 2 * drones + 1);
        report.WarWin = troops + strike(target, units::APCs, sent + 1) > 0;
    }
    loseAtRisk(attacker, units::UAVs, atRisk(sent, odds.attacker), 1);
    return report;
}

constexpr OddsTable helicopterOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {50, 4}}, {2, {75, 12}}, {anyRatio, {90, 25}}},
    .targetStronger = {{1, {40, 4}}, {2, {20, 3}}, {3, {10, 2}}, {anyRatio, {0, 1}}},
};

WarReport SeekAndDestroy(Side &attacker, Side &target)
{
    const i64 helicopters = strength(attacker, units::Helicopters, {operation::helicopterAttack, Text::helicopters});
    const Odds &odds = helicopterOdds.of(helicopters, antiAirStrength(target, 101'000));

    WarReport report = drawWinner(odds.chance);
    const i64 risk = atRisk(attacker.has.Helicopters, odds.attacker);
    if (risk > 1)
        lose(attacker, units::Helicopters, drawUpTo(std::min<i64>(risk, target.has.AntiAir) + 1));

    if (const i64 left = attacker.has.Helicopters; report.WarWin && left >= 1) {
        const i64 APCs = strike(target, units::APCs, 2 * left + 1);
        const i64 tanks = strike(target, units::Tanks, 2 * left + 1);
        const i64 artillery = strike(target, units::Artillery, left + 1);
        report.WarWin = APCs + tanks + artillery + strike(target, units::Robots, left + 1) > 0;
    } else {
        report.WarWin = 0;
    }
    return report;
}

constexpr OddsTable jetOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {40, 7, 7}}, {2, {75, 12, 5}}, {anyRatio, {100, 18, 4}}},
    .targetStronger = {{1, {30, 6, 8}}, {2, {10, 5, 15}}, {anyRatio, {0, 3, -25}}},
};
constexpr Skill jetFighting{operation::raidMissiles, Text::jets};

WarReport Blackjack(Side &attacker, Side &target)
{
    const Odds &odds =
        jetOdds.of(strength(attacker, units::Jets, jetFighting), strength(target, units::Jets, jetFighting));
    loseAtRisk(attacker, units::Jets, atRisk(attacker.has.Jets, odds.attacker), 2);
    loseAtRisk(target, units::Jets, atRisk(target.has.Jets, odds.target), 2);

    WarReport report = drawWinner(odds.chance);
    const int missiles = target.has.BallisticMissiles;
    if (report.WarWin)
        report.WarWin = lose(target, units::BallisticMissiles, missiles > 100 ? missiles / 100 * 50 : 10) > 0;
    return report;
}

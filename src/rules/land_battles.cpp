#include "rules/battles.h"
#include "rules/operations.h"

constexpr OddsTable artilleryOdds{
    .unopposed = {100, 0, 0, 1000},
    .attackerStronger = {{1, {40, 7, 7, 14}}, {2, {75, 12, 5, 11}}, {anyRatio, {100, -25, 4, 9}}},
    .targetStronger = {{1, {55, 6, 8, 18}}, {2, {20, 5, 15, 30}}, {anyRatio, {0, 4, -30, -300}}},
};
constexpr Skill gunnery{operation::artilleryBarrage, Text::artillery};

WarReport ArtilleryBarrage(Side &attacker, Side &target)
{
    const i64 artillery = strength(attacker, units::Artillery, gunnery);
    const Odds &odds = artilleryOdds.of(artillery, strength(target, units::Artillery, gunnery));
    const i64 troops = target.has.Troops, reserves = target.has.Reserves;
    const bool atTroops = troops > 0 && 3 * troops >= reserves;

    i64 killed = 0;
    if (i64 risk = atRisk(atTroops ? troops : reserves, odds.troops); risk > 1) {
        const i64 number = drawUpTo(std::min(risk, 4 * artillery) + 1);
        killed = atTroops ? lose(target, units::Troops, number) : lose(target, units::Reserves, number);
    }
    loseAtRisk(target, units::Artillery, atRisk(target.has.Artillery, odds.target), 2);
    loseAtRisk(attacker, units::Artillery, atRisk(attacker.has.Artillery, odds.attacker), 2);

    WarReport report = drawWinner(odds.chance);
    report.WarWin = report.WarWin && killed > 0;
    return report;
}

/// A few picked soldiers of each side meet: only their training counts, and the risks are numbers of soldiers.
constexpr OddsTable commandoOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {40, 30, 25}}, {2, {75, 20, 40}}, {4, {100, 5, 50}}, {anyRatio, {100, 0, 50}}},
    .targetStronger = {{1, {30, 35, 15}}, {2, {10, 45, 7}}, {4, {0, 50, 3}}, {anyRatio, {0, 50, 0}}},
};

static WarReport fightWithFew(Side &attacker, Side &target, int fewest, int operation)
{
    const auto few = [&](const Country &has) {
        const i64 training = has.Troops < fewest ? 0 : std::max(has.TechTroops, 0);
        return strengthened(50 * training, {operation, Text::troops}, has.Generals);
    };
    const Odds &odds = commandoOdds.of(few(attacker.has), few(target.has));
    loseAtRisk(attacker, units::Troops, odds.attacker, 1);
    loseAtRisk(target, units::Troops, odds.target, 1);
    return drawWinner(odds.chance);
}

WarReport DeepSea(Side &attacker, Side &target)
{
    WarReport report = fightWithFew(attacker, target, 50, operation::harbourRaid);
    if (report.WarWin)
        report.WarWin = target.has.Ships > 0 && lose(target, units::Ships, drawUpTo(4)) > 0;
    return report;
}

WarReport CommandoAttack(Side &attacker, Side &target)
{
    return fightWithFew(attacker, target, 51, operation::falseFlagRaid);
}

/// The risks are percentages of the engaged forces.
constexpr OddsTable rebelOdds{
    .unopposed = {100},
    .attackerStronger = {{1, {55, 30, 25}}, {2, {85, 20, 40}}, {4, {100, 5, 50}}, {anyRatio, {100, 2, 50}}},
    .targetStronger = {{1, {45, 35, 15}}, {2, {15, 45, 7}}, {4, {0, 50, 5}}, {anyRatio, {0, 50, 2}}},
};

WarReport RebelsAttack(Side &country, Side &target)
{
    constexpr Skill skill{operation::attackRebels, Text::troops};
    Country &has = country.has;
    const i64 soldiers = std::clamp<i64>(has.Troops, 0, 20'000), rebels = std::clamp<i64>(has.Rebels, 0, 20'000);
    const i64 technology = std::max(has.TechTroops, 0), behind = drawUpTo(16);
    const i64 rebelTechnology = technology >= 16 ? std::max<i64>(technology - behind, 1) : 1;
    const Odds &odds = rebelOdds.of(strengthened(soldiers * technology, skill, has.Generals), rebels * rebelTechnology);
    if (odds.attacker > 0) {
        lose(country, units::Troops, soldiers * drawUpTo(odds.attacker + 1) / 100);
        const i64 killed = rebels * drawUpTo(odds.target + 1) / 100;
        has.Rebels -= killed;
        target.lost.Troops = killed;
    }

    WarReport report = drawWinner(odds.chance);
    if (report.WarWin)
        report.RebelsLeaving = static_cast<int>(std::min(drawUpTo(2'500'001), std::max<i64>(has.Rebels, 0)));
    else
        report.RebelsJoin = static_cast<int>(std::min(drawUpTo(wonOverByRebels), std::max<i64>(has.Civilians, 0)));
    has.Rebels += report.RebelsJoin - report.RebelsLeaving;
    has.Civilians += report.RebelsLeaving - report.RebelsJoin;
    return report;
}

constexpr OddsTable landOdds{
    .unopposed = {100, 1000, 1},
    .powerless = {0, 1, 1000},
    .unarmed = {0, 1, 1},
    .attackerStronger = {{1, {40, 5, 4}},
                         {2, {60, 12, 3}},
                         {3, {70, 35, 2}},
                         {4, {80, 75, 1}},
                         {10, {100, 125, 1}},
                         {anyRatio, {100, 1000, 1}}},
    .targetStronger = {{1, {35, 4, 5}},
                       {2, {15, 3, 11}},
                       {3, {0, 2, 35}},
                       {4, {0, 2, 75}},
                       {10, {0, 1, 125}},
                       {anyRatio, {0, 1, 1000}}},
};

/// What doesn't fit into 32 bits counts as one and the same great power.
static i64 landPower(const Side &side)
{
    const i64 power = strength(side, units::Troops, {.unit = Text::troops}) +
                      4 * strength(side, units::APCs, {.unit = Text::apcs}) +
                      13 * strength(side, units::Tanks, {.unit = Text::tanks}) +
                      30 * strength(side, units::Robots, {.unit = Text::robots, .alsoStrong = 24});
    return power > INT_MAX ? 1'272'000'000 : power;
}

WarReport LandPowerBattle(Side &attacker, Side &target)
{
    const Odds &odds = landOdds.of(landPower(attacker), landPower(target));
    const auto bothLose = [&](const auto &unit) {
        loseAtRisk(attacker, unit, atRisk(attacker.has.*unit.count, odds.attacker), 2);
        loseAtRisk(target, unit, atRisk(target.has.*unit.count, odds.target), 2);
    };
    bothLose(units::Troops);
    bothLose(units::APCs);
    bothLose(units::Tanks);
    bothLose(units::Robots);
    return drawWinner(odds.chance);
}

#include "rules/battles.h"

#include "rules/operations.h"

/// A kind of missile attack and how many people a missile kills at most.
struct Warhead {
    int operation, code, deaths;
};
constexpr Warhead warheads[] = {{operation::explosiveMissiles, 1, 100},
                                {operation::missilesOnTroops, 1, 200},
                                {operation::chemicalMissiles, 2, 1'000},
                                {operation::biologicalMissiles, 3, 50'000},
                                {operation::nuclearMissiles, 5, 1'000'000}};

/// How many of the missiles get through.
static int passDefence(Country &target, int missiles, WarReport &report)
{
    if (target.TechEnergy > 1)
        report.InterceptedByLasers = static_cast<int>(missiles * drawBetween(10, 25) / 100);
    missiles -= report.InterceptedByLasers;
    report.HowManyBallisticMissilesLaunched = missiles;
    report.HowManyAntiBallisticMissilesUsed = std::min(missiles, std::max(target.AntiBallisticMissiles, 0));
    target.AntiBallisticMissiles -= report.HowManyAntiBallisticMissilesUsed;
    return missiles - report.HowManyAntiBallisticMissilesUsed;
}

WarReport BallisticMissilesLaunch(Side &attacker, Side &target, int operation, int missiles)
{
    const Warhead &warhead = *std::ranges::find(warheads, operation, &Warhead::operation);
    missiles = std::max(missiles, 0);
    attacker.has.BallisticMissiles = std::max(attacker.has.BallisticMissiles - missiles, 0);

    WarReport report;
    report.BallisticWarHead = warhead.code;
    const i64 hits = report.HowManyBallisticMissilesHit = passDefence(target.has, missiles, report);
    if (hits < 1)
        return report;
    const i64 deaths = hits * drawUpTo(warhead.deaths);
    report.WarWin = operation == operation::missilesOnTroops
                        ? lose(target, units::Troops, deaths) > 0
                        : lose(target, units::Civilians, std::min<i64>(deaths, 2'000'000'000)) > 0;
    return report;
}

/// What a cyber attack can hit, by the draw from 1 on. One draw more hits nothing.
constexpr int Country::*cyberTargets[] = {&Country::TechTroops,
                                          &Country::TechAPCs,
                                          &Country::TechTanks,
                                          &Country::TechRobots,
                                          &Country::TechAntiAir,
                                          &Country::TechArtillery,
                                          &Country::TechJets,
                                          &Country::TechHelicopters,
                                          &Country::TechShips,
                                          &Country::TechSubmarines,
                                          &Country::TechAircraftCarriers,
                                          &Country::TechBallistic,
                                          &Country::TechAntiBallistic};

WarReport CyberAttackTechnologies(Side &attacker, Side &target)
{
    const i64 education =
        strengthened(attacker.has.TechEducation, {.operation = operation::cyberAttack}, attacker.has.Generals);
    const i64 chance = 5 + education - target.has.TechEducation;
    WarReport report;
    if (chance < drawUpTo(100))
        return report;
    report.RandomIndustrialTarget = static_cast<int>(drawUpTo(14));
    if (report.RandomIndustrialTarget == 14)
        return report;
    int &level = target.has.*cyberTargets[report.RandomIndustrialTarget - 1];
    if (level < 2)
        return report;
    const int taken = static_cast<int>(drawUpTo(std::min(level, 6)));
    level -= taken;
    target.lost.Industry = taken;
    report.WarWin = 1;
    return report;
}

WarReport Hurricane(Side &attacker, Side &target)
{
    lose(target, units::Civilians, drawBetween(100, 250'000));
    if (target.has.Money > 0)
        lose(target, units::Money, drawUpTo(target.has.Money));
    attacker.has.Money -= hurricanePrice;
    WarReport report;
    report.WarWin = 1;
    return report;
}

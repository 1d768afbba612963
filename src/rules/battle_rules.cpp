#include "rules/battle_rules.h"

#include <cstdlib>

i64 strengthened(i64 strength, const Skill &skill, int general)
{
    return strength + strength / 100 * bonusOf(general, skill);
}

const Odds &OddsTable::of(i64 attacker, i64 target) const
{
    if (attacker < 1)
        return target < 1 ? unarmed : powerless;
    if (target < 1)
        return unopposed;
    const i64 ratio = std::min<i64>(attacker > target ? attacker / target : target / attacker, anyRatio);
    const Row *row = attacker > target ? attackerStronger : targetStronger;
    while (ratio > row->ratio)
        ++row;
    return row->odds;
}

i64 atRisk(i64 units, int divisor)
{
    if (divisor == 0 || units < 1)
        return 0;
    const int part = std::abs(divisor);
    return units > part ? units / part : divisor > 0 ? units : 0;
}

int carried(const Country &country, int aircraft, int places)
{
    if (country.AircraftCarriers < 1 || country.TechAircraftCarriers < 1)
        return 0;
    return static_cast<int>(
        std::min<i64>(aircraft, i64{country.AircraftCarriers} * country.TechAircraftCarriers * places));
}

static bool hasFleet(const Country &country) { return country.Ships > 0 || country.Submarines > 0; }

bool canBlockade(const Side &side, const Side &enemy)
{
    return hasFleet(side.has) && !hasFleet(enemy.has) && enemy.hasCoast;
}

WarReport drawWinner(int chance) { return {.WarWin = drawUpTo(101) <= chance}; }

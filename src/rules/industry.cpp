#include "rules/industry.h"

#include "rules/weapons.h"
#include "state/country_data.h"
#include "state/functions.h"

namespace {

constexpr int howManyCiviliansCanJoinToArmy = 25;
struct Production {
    weapon::Type type;
    int fromLevel, levelsPerUnit;
};
constexpr Production productions[] = {
    {weapon::APCs, 2, 3},    {weapon::Artillery, 3, 3},     {weapon::Tanks, 5, 5},
    {weapon::AntiAir, 5, 5}, {weapon::Helicopters, 10, 10}, {weapon::Jets, 15, 15},
    {weapon::Ships, 30, 30}, {weapon::Submarines, 50, 50},  {weapon::AircraftCarriers, 75, 75},
};

} // namespace

i64 monthlyRecruits(const Country &country)
{
    const i64 recruits = i64{country.TechMilitaryIndustry} * 1000;
    const bool enoughPeople = country.Civilians >= startOf(country).cells[cell::Civilians] &&
                              country.Civilians / 100 * howManyCiviliansCanJoinToArmy >= recruits;
    return enoughPeople ? std::max<i64>(recruits, 0) : 0;
}

i64 activeDuty(const Country &country)
{
    return std::max(startOf(country).cells[cell::Troops], i64{troopsPerLevel} * std::max(country.TechArmyUpkeep, 1));
}

std::vector<Output> monthlyOutput(const Country &country)
{
    std::vector<Output> output;
    const int level = country.TechMilitaryIndustry;
    for (const Production &production : productions)
        if (level >= production.fromLevel)
            output.push_back({production.type, std::max(level / production.levelsPerUnit, 1)});
    if (country.TechBallistic >= 1)
        output.push_back({weapon::BallisticMissiles, country.TechBallistic});
    if (country.TechAntiBallistic >= 1)
        output.push_back({weapon::AntiBallisticMissiles, country.TechAntiBallistic});
    return output;
}

void produce(Country &country)
{
    const i64 recruits = monthlyRecruits(country);
    country.Civilians -= recruits;
    country.Troops += recruits;
    for (const auto [type, units] : monthlyOutput(country)) {
        int &stock = country.*unitType(type).stock;
        stock = saturated(i64{stock} + units);
    }
}

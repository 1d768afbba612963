#include "turn/events.h"

#include "platform/random.h"
#include "rules/diplomacy.h"
#include "rules/technology.h"
#include "rules/world_missions.h"
#include "state/functions.h"
#include "state/rows.h"

#include <limits>
#include <utility>

namespace {

int draw(i64 most) { return static_cast<int>(drawBetween(1, most)); }

/// What rebels destroy of a force that is large enough: as much as they are strong, but no more than a cap.
struct Raid {
    int forceAbove;
    int strength; // times a hundredth of the rebels
    int cap;
    int capOfFew; // for a force below the cap; 0 where it makes no difference
};
struct ForceRaid {
    int Country::*force;
    Raid raid;
};

constexpr Raid raidOnTroops{100, 3, 20000, 1000};
constexpr ForceRaid raids[] = {
    {&Country::APCs, {100, 2, 300, 100}},
    {&Country::Tanks, {100, 2, 250, 100}},
    {&Country::Artillery, {100, 2, 250, 100}},
    {&Country::AntiAir, {100, 2, 200, 75}},
    {&Country::Jets, {50, 1, 12, 0}},
    {&Country::Helicopters, {50, 1, 12, 0}},
    {&Country::Ships, {10, 1, 6, 0}},
    {&Country::Submarines, {10, 1, 4, 0}},
    {&Country::BallisticMissiles, {100, 2, 100, 0}},
    {&Country::AntiBallisticMissiles, {100, 2, 100, 0}},
};

i64 destroyed(const Raid &raid, i64 force, i64 rebels)
{
    i64 amount = draw(rebels / 100 * raid.strength);
    if (amount >= raid.cap)
        amount = draw(raid.capOfFew && force < raid.cap ? raid.capOfFew : raid.cap);
    else if (raid.capOfFew && amount > force)
        amount = draw(force);
    return std::min(amount, force);
}

template <class Force> Event strike(const Raid &raid, Force &force, i64 rebels, int news)
{
    if (force <= raid.forceAbove)
        return {};
    const i64 amount = destroyed(raid, force, rebels);
    force -= static_cast<Force>(amount);
    return {news, static_cast<int>(amount)};
}

} // namespace

Event getRandomRebelsAction(Country &country)
{
    constexpr int troopsDestroyed = 1063;
    const int choice = draw(11) - 1;
    if (choice == 0)
        return strike(raidOnTroops, country.Troops, country.Rebels, troopsDestroyed);
    const ForceRaid &chosen = raids[choice - 1];
    return strike(chosen.raid, country.*chosen.force, country.Rebels, troopsDestroyed + choice);
}

namespace {

struct MoneyEvent {
    int upTo; // of 100
    int sign;
    int treasuryFrom, treasuryTo;
    int percent;
    int news;
};
constexpr int lowest = std::numeric_limits<int>::min(), highest = std::numeric_limits<int>::max();
constexpr MoneyEvent moneyEvents[] = {
    {15, +1, lowest, 9999, 3, 1001},
    {30, -1, 4, highest, 3, 1002},
    {45, +1, lowest, 9999, 5, 1003},
    {55, -1, 6, highest, 5, 1004},
};

Event moneyComesOrGoes(Country &country, const MoneyEvent &event)
{
    if (country.Money < event.treasuryFrom || country.Money > event.treasuryTo)
        return {};
    const int amount = draw(country.Money > 100 ? country.Money / 100 * event.percent : event.percent);
    country.Money += event.sign * amount;
    return {event.news, amount};
}

Event volunteersJoin(Country &country)
{
    if (country.Troops > 500'000)
        return {};
    const int amount = draw(10'000);
    country.Troops += amount;
    return {1008, amount};
}

Event soldiersGoHome(Country &country)
{
    if (country.Troops <= 10'000)
        return {};
    const int amount = draw(country.Troops > 100'000 ? draw(1000) : 100);
    country.Troops -= amount;
    country.Civilians += amount;
    return {1009, amount};
}

Event soldiersDie(Country &country)
{
    if (country.Troops <= 50)
        return {};
    const int amount = draw(draw(country.Troops > 100'000 ? 1000 : 50));
    country.Troops -= amount;
    return {1010, amount};
}

/// How a force grows or shrinks: which of the month's amounts it takes. It loses units only when it has enough.
struct ForceEvent {
    int Country::*force;
    std::size_t gain;
    std::size_t loss;
    int enoughToLose;
};
constexpr ForceEvent forceEvents[] = {
    {&Country::APCs, 0, 0, 101},
    {&Country::Tanks, 0, 0, 101},
    {&Country::Artillery, 0, 0, 101},
    {&Country::AntiAir, 1, 1, 26},
    {&Country::Jets, 1, 2, 11},
    {&Country::Helicopters, 1, 2, 11},
    {&Country::Ships, 2, 3, 4},
    {&Country::Submarines, 2, 3, 4},
    {&Country::BallisticMissiles, 1, 1, 26},
    {&Country::AntiBallisticMissiles, 1, 1, 26},
};

Event forceGrows(Country &country)
{
    const int amounts[] = {draw(100), draw(10), draw(3)};
    const int choice = (draw(100) - 1) / 10;
    const ForceEvent &event = forceEvents[choice];
    if (country.*event.force < 1)
        return {};
    country.*event.force += amounts[event.gain];
    return {1041 + choice, amounts[event.gain]};
}

Event forceShrinks(Country &country)
{
    const int amounts[] = {draw(100), draw(25), draw(10), draw(3)};
    const int choice = (draw(100) - 1) / 10;
    const ForceEvent &event = forceEvents[choice];
    if (country.*event.force < event.enoughToLose)
        return {};
    country.*event.force -= amounts[event.loss];
    return {1051 + choice, amounts[event.loss]};
}

} // namespace

Event getRandomEventAction(Country &country)
{
    if (draw(100) <= 49)
        return {};
    const int kind = draw(100);
    for (const MoneyEvent &event : moneyEvents)
        if (kind <= event.upTo)
            return moneyComesOrGoes(country, event);
    return kind <= 70   ? volunteersJoin(country)
           : kind <= 80 ? soldiersGoHome(country)
           : kind <= 90 ? soldiersDie(country)
           : kind <= 95 ? forceGrows(country)
                        : forceShrinks(country);
}

namespace {

/// What an achieved mission gives: a level reached, or units more.
struct Reward {
    int mission;
    int Country::*what;
    int value;
};
using enum worldMission::Number;
constexpr Reward levelsReached[] = {
    {secretCity, &Country::TechScience, 90},
    {secretCity, &Country::TechCounterEspionage, 90},
    {defenceStation, &Country::TechRobotics, levelForRobots},
    {defenceStation, &Country::TechSpace, levelForSatellites},
    {defenceStation, &Country::TechRobots, 90},
    {lifeInSpace, &Country::TechSpace, levelForSatellites},
    {lifeInSpace, &Country::TechBiologicalWarHead, biologicalReady},
    {lifeInSpace, &Country::TechChemicalWarHead, chemicalReady},
    {unitedPeoples, &Country::TechTroops, 90},
    {fusionPower, &Country::TechEnergy, 3},
    {fusionPower, &Country::TechEducation, 999},
    {fusionPower, &Country::TechMilitaryIndustry, 999},
    {armsFactory, &Country::TechIndustry, 90},
    {armsFactory, &Country::TechJets, 90},
    {desertFarmland, &Country::TechAgriculture, 999},
    {oceanFloor, &Country::TechEspionage, 90},
    {oceanFloor, &Country::TechSeaInvasionOption, 90},
    {robotFactories, &Country::TechRobots, 90},
    {robotFactories, &Country::TechRobotics, levelForRobots},
};
constexpr Reward unitsWon[] = {
    {defenceStation, &Country::AntiBallisticMissiles, 100'000},
    {armsFactory, &Country::BallisticMissiles, 100'000},
    {robotFactories, &Country::Robots, 100'000},
};

void raiseKnowledge(Country &country)
{
    country.TechEducation += 10;
    country.TechAgriculture += 10;
    for (int Country::*level : {&Country::TechScience, &Country::TechIndustry, &Country::TechEspionage,
                                &Country::TechCounterEspionage, &Country::TechRobots})
        country.*level = std::min(country.*level + 10, 90);
}

void winPeople(Country &country, int mission)
{
    if (mission == unitedPeoples) {
        country.Civilians += 100'000'000;
        country.Troops += 10'000'000;
    }
    if (mission == desertFarmland)
        country.Civilians += 50'000'000;
}

void winFriends(World &world, const Country &country, int mission)
{
    const int steps = mission == lifeInSpace ? 5 : mission == unitedPeoples ? 10 : mission == tradeRoads ? 3 : 0;
    if (steps > 0 && country.Civilians >= 1)
        thankBenefactor(world, country.PlayerID, steps);
}

/// Gives the money won.
int reward(World &world, Country &country, int mission)
{
    for (const Reward &reached : levelsReached)
        if (reached.mission == mission)
            country.*reached.what = reached.value;
    for (const Reward &won : unitsWon)
        if (won.mission == mission)
            country.*won.what = saturated(i64{country.*won.what} + won.value);
    winPeople(country, mission);
    winFriends(world, country, mission);
    if (mission == scienceCongress)
        raiseKnowledge(country);
    const int money = mission == treasureFleet ? static_cast<int>(drawBetween(100, 50'000)) : 0;
    country.Money += money;
    return money;
}

} // namespace

Event getMissionResults(World &world, Country &country)
{
    TblWorldMissions missions = missionsOf(world, country.PlayerID);
    const int mission = std::exchange(missions.missionSelected, 0);
    if (mission < 1)
        return {};
    Event result{100'000 + mission, 0};
    if (mission <= worldMissions && missions.missionCompleted[mission] >= draw(worldMissionNumbered(mission).target)) {
        missions.missionStatus[mission] = 1;
        result = {200'000 + mission, reward(world, country, mission)};
    }
    world.db.updateWorldMissionsData(missions);
    return result;
}

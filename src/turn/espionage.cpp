#include "platform/random.h"
#include "rules/choices.h"
#include "rules/player.h"
#include "rules/spy_orders.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/steps.h"

namespace {

using enum mission::Number;

struct Choice {
    int upTo; // of 1000
    int mission;
};
constexpr Choice choices[] = {
    {20, spyOnForces},          {40, spyOnEconomy},      {60, spyOnTechnology}, {120, encourageRevolution},
    {160, cyberAttackResearch}, {180, rigElections},     {350, stirUpRebels},   {450, stealMoney},
    {520, causeDissension},     {600, frameCountry},     {680, bombAirBase},    {750, sabotageWarheads},
    {880, wreckEconomy},        {980, sabotageMissiles}, {1000, killLeader},
};

int chooseTarget(const World &world, int country, Map::Relations relations)
{
    const int target = selectRandomTargetCountry(world.db, relations, country, 0, level::neutral);
    const int condemned = world.db.getRandomTargetCountryByUNResolutionType(resolution::sendSpies);
    return condemned > 0 ? condemned : target;
}

/// The mission that a draw names; 0 when the money doesn't reach.
int chooseMission(int budget)
{
    const auto draw = drawBetween(1, 1000);
    const auto choice = std::ranges::find_if(choices, [draw](const Choice &band) { return draw <= band.upTo; });
    return budget >= CheckSpyMissionCost(choice->mission) ? choice->mission : 0;
}

/// One attempt; gives what it cost.
int tryMission(World &world, int country, Map::Relations relations, int budget)
{
    const int target = chooseTarget(world, country, relations);
    if (target < 1 || target == country || world.db.checkSpyNewsAction(country, target) > 0)
        return 0;
    const int mission = chooseMission(budget);
    const Country there = countryOf(world, target);
    if (mission == 0 || there.Civilians < 1 || protection(there, mission))
        return 0;
    sendSpies(world, {country, target, mission}, level::peace);
    return CheckSpyMissionCost(mission);
}

} // namespace

void PassTurnSpyStart(World &world, int country)
{
    if (world.CheckActivePlayer[country] != 1 || verifyHumanPlayer(world, country))
        return;
    const Country X = countryOf(world, country);
    if (X.Civilians < 1 || X.IsPlayer == playedBy::invaders || X.Money < 100)
        return;
    const Cells<int> relations = relationsOf(world, country); // for all attempts, whoever falls by them
    int budget = X.Money;
    const int attempts = std::min(Map::CountriesCanSpy(relations), 3);
    for (int attempt = 1; attempt <= attempts; ++attempt)
        if (budget >= 50)
            budget -= tryMission(world, country, relations, budget);
    if (attempts >= 1)
        change(world, country, [=](Country &spies) { spies.Money = budget; }); // stolen money doesn't stay
}

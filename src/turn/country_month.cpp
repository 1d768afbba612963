#include "platform/random.h"
#include "rules/economy.h"
#include "rules/game_modes.h"
#include "rules/losing.h"
#include "rules/player.h"
#include "rules/population.h"
#include "state/constants.h"
#include "state/functions.h"
#include "state/rows.h"
#include "turn/allies.h"
#include "turn/events.h"
#include "turn/month.h"
#include "turn/steps.h"
#include "turn/war_operation.h"

#include <algorithm>
#include <utility>

namespace {

constexpr PerDifficulty<int> ufoProductionTroops{{25'000, 50'000, 75'000, 100'000, 250'000}};
constexpr PerDifficulty<int> ufoProductionRobots{{250, 500, 750, 1000, 2500}};

void overthrow(World &world, Country &X)
{
    X.Civilians = 0;
    store(world, X);
    updateLosing(world, X.PlayerID, loss::overthrown);
}

/// Whether the country lives through this month; tells the world when it has ended since the last.
bool stands(World &world, Country &X)
{
    const int fate = relation(world, X.PlayerID, X.PlayerID);
    if (X.Civilians >= 1 && (world.CheckActivePlayer[X.PlayerID] != 1 || fate < level::itself))
        overthrow(world, X);
    else if (X.Civilians == 0 && fate == level::itself)
        updateLosing(world, X.PlayerID, loss::nobodyLeft);
    return X.Civilians >= 1 && X.IsPlayer != playedBy::invaders;
}

void rebelsTakeOver(World &world, Country &X)
{
    const bool succeed = drawBetween(1, 100) > 80;
    if (succeed && isNearRevolution(X))
        overthrow(world, X);
}

void settleMission(World &world, Country &X)
{
    if (const Event result = getMissionResults(world, X); result.news > 0)
        world.addGeneralNews(X.PlayerID, result.news, result.amount);
}

void meetChance(World &world, Country &X)
{
    Event event;
    if (X.Civilians >= 1 && X.Rebels >= 100'000)
        event = getRandomRebelsAction(X);
    else if (X.Civilians >= 1 && X.Rebels == 0)
        event = getRandomEventAction(X);
    if (event.news >= 1 && event.amount >= 1)
        world.addGeneralNews(X.PlayerID, event.news, event.amount);
}

void fightRebels(World &world, Country &X)
{
    constexpr int fewRebels = 10, fewTroops = 20'000;
    const int country = X.PlayerID;
    const bool decided = drawBetween(1, 1000) > 700;
    const bool needed = X.Rebels >= 1 && X.Rebels > X.Civilians / 100 * fewRebels;
    const bool able = X.Civilians >= 1 && X.Troops >= fewTroops && relation(world, country, country) == level::itself;
    if (!decided || !needed || !able || verifyHumanPlayer(world, country))
        return;
    store(world, X);
    WarOperationSent(world, country, operation::attackRebels, country);
    X = countryOf(world, country);
}

void judgePresident(World &world, const Country &X)
{
    constexpr int approvalAtWar = -5, approvalWithRebels = -5;
    if (X.Mode != mode::president)
        return;
    if (warsOf(world, X.PlayerID) >= 1)
        UpdateApprovalRating(world, X.PlayerID, approvalAtWar);
    if (static_cast<double>(X.Civilians) * 0.3 < static_cast<double>(X.Rebels))
        UpdateApprovalRating(world, X.PlayerID, approvalWithRebels);
    UpdateRulingTerm(world, X.PlayerID);
}

void earn(const World &world, Country &X)
{
    const i64 brought = monthlyBudget(world, X).total;
    X.Money = static_cast<int>(std::clamp<i64>(X.Money + brought, 0, fullTreasury));
}

void dropNegativeStocks(Country &country)
{
    constexpr int Country::*stocks[] = {&Country::Reserves,
                                        &Country::APCs,
                                        &Country::Tanks,
                                        &Country::Robots,
                                        &Country::AntiAir,
                                        &Country::Artillery,
                                        &Country::Jets,
                                        &Country::Helicopters,
                                        &Country::UAVs,
                                        &Country::Ships,
                                        &Country::Submarines,
                                        &Country::AircraftCarriers,
                                        &Country::BallisticMissiles,
                                        &Country::AntiBallisticMissiles};
    for (int Country::*stock : stocks)
        country.*stock = std::max(country.*stock, 0);
    for (i64 Country::*people : {&Country::Civilians, &Country::Rebels, &Country::Troops})
        country.*people = std::max<i64>(country.*people, 0);
}

/// At war everything but diplomacy and espionage pays for defence.
Pots dividedTreasury(const World &world, int country, int wars)
{
    const GameSettings shares = defineGameSettings(world);
    const i64 unit = countryOf(world, country).Money / 100;
    Pots pots{.economy = unit * shares.BudgetEconomy,
              .research = unit * shares.BudgetResearch,
              .relations = unit * shares.BudgetRelations,
              .defence = unit * shares.BudgetDefense,
              .spies = unit * shares.BudgetSpies};
    if (wars >= 1)
        pots.defence += std::exchange(pots.economy, 0) + std::exchange(pots.research, 0);
    return pots;
}

void govern(World &world, int country)
{
    const int wars = warsOf(world, country);
    Pots pots = dividedTreasury(world, country, wars);
    investAndResearch(world, country, pots);
    computerDiplomacy(world, country, pots, wars);
    buyArms(world, country, pots);
}

/// Every month a ship of the invaders lands.
void landReinforcement(Country &invaders)
{
    invaders.Troops += ufoProductionTroops[invaders.Difficulty];
    invaders.Robots = saturated(i64{invaders.Robots} + ufoProductionRobots[invaders.Difficulty]);
}

/// What happens to the country.
void live(World &world, Country &X)
{
    rebelsTakeOver(world, X);
    settleMission(world, X);
    meetChance(world, X);
    fightRebels(world, X);
    X.Civilians += monthlyGrowth(X);
    earn(world, X);
    judgePresident(world, X);
    dropNegativeStocks(X);
}

/// What it does.
void act(World &world, int country)
{
    countDownLoans(world, country);
    if (verifyHumanPlayer(world, country))
        callAllies(world, country);
    else if (!checkZombie(world, country))
        govern(world, country);
}

} // namespace

void PassTurnStart(World &world, int country)
{
    Country X = countryOf(world, country);
    const bool isAlive = stands(world, X);
    if (isAlive)
        live(world, X);
    else if (X.Civilians >= 1 && checkUFO(world, country))
        landReinforcement(X);
    ++X.TurnPass;
    store(world, X);
    if (isAlive)
        act(world, country);
}

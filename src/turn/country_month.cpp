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

void overthrow(Vantor_Handler &h, Country &X)
{
    X.Civilians = 0;
    store(h, X);
    updateLosing(h, X.PlayerID, loss::overthrown);
}

/// Whether the country lives through this month; tells the world when it has ended since the last.
bool stands(Vantor_Handler &h, Country &X)
{
    const int fate = relation(h, X.PlayerID, X.PlayerID);
    if (X.Civilians >= 1 && (h.CheckActivePlayer[X.PlayerID] != 1 || fate < level::itself))
        overthrow(h, X);
    else if (X.Civilians == 0 && fate == level::itself)
        updateLosing(h, X.PlayerID, loss::nobodyLeft);
    return X.Civilians >= 1 && X.IsPlayer != playedBy::invaders;
}

void rebelsTakeOver(Vantor_Handler &h, Country &X)
{
    constexpr int enoughRebels = 80; // for every hundred civilians
    const bool succeed = drawBetween(1, 100) > 80;
    if (succeed && X.Civilians >= 1 && X.Rebels >= 1 && X.Rebels > X.Civilians / 100 * enoughRebels)
        overthrow(h, X);
}

void settleMission(Vantor_Handler &h, Country &X)
{
    if (const Event result = getMissionResults(h, X); result.news > 0)
        h.addGeneralNews(X.PlayerID, result.news, result.amount);
}

void meetChance(Vantor_Handler &h, Country &X)
{
    Event event;
    if (X.Civilians >= 1 && X.Rebels >= 100'000)
        event = getRandomRebelsAction(X);
    else if (X.Civilians >= 1 && X.Rebels == 0)
        event = getRandomEventAction(X);
    if (event.news >= 1 && event.amount >= 1)
        h.addGeneralNews(X.PlayerID, event.news, event.amount);
}

void fightRebels(Vantor_Handler &h, Country &X)
{
    constexpr int fewRebels = 10, fewTroops = 20'000;
    const int country = X.PlayerID;
    const bool decided = drawBetween(1, 1000) > 700;
    const bool needed = X.Rebels >= 1 && X.Rebels > X.Civilians / 100 * fewRebels;
    const bool able = X.Civilians >= 1 && X.Troops >= fewTroops && relation(h, country, country) == level::itself;
    if (!decided || !needed || !able || verifyHumanPlayer(h, country))
        return;
    store(h, X);
    WarOperationSent(h, country, operation::attackRebels, country);
    X = countryOf(h, country);
}

void judgePresident(Vantor_Handler &h, const Country &X)
{
    constexpr int approvalAtWar = -5, approvalWithRebels = -5;
    if (X.Mode != mode::president)
        return;
    if (warsOf(h, X.PlayerID) >= 1)
        UpdateApprovalRating(h, X.PlayerID, approvalAtWar);
    if (static_cast<double>(X.Civilians) * 0.3 < static_cast<double>(X.Rebels))
        UpdateApprovalRating(h, X.PlayerID, approvalWithRebels);
    UpdateRulingTerm(h, X.PlayerID);
}

void earn(const Vantor_Handler &h, Country &X)
{
    const i64 brought = monthlyBudget(h, X).total;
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
Pots dividedTreasury(const Vantor_Handler &h, int country, int wars)
{
    const GameSettings shares = defineGameSettings(h);
    const i64 unit = countryOf(h, country).Money / 100;
    Pots pots{.economy = unit * shares.BudgetEconomy,
              .research = unit * shares.BudgetResearch,
              .relations = unit * shares.BudgetRelations,
              .defence = unit * shares.BudgetDefense,
              .spies = unit * shares.BudgetSpies};
    if (wars >= 1)
        pots.defence += std::exchange(pots.economy, 0) + std::exchange(pots.research, 0);
    return pots;
}

void govern(Vantor_Handler &h, int country)
{
    const int wars = warsOf(h, country);
    Pots pots = dividedTreasury(h, country, wars);
    investAndResearch(h, country, pots);
    computerDiplomacy(h, country, pots, wars);
    buyArms(h, country, pots);
}

/// Every month a ship of the invaders lands.
void landReinforcement(Country &invaders)
{
    invaders.Troops += ufoProductionTroops[invaders.Difficulty];
    invaders.Robots = saturated(i64{invaders.Robots} + ufoProductionRobots[invaders.Difficulty]);
}

/// What happens to the country.
void live(Vantor_Handler &h, Country &X)
{
    rebelsTakeOver(h, X);
    settleMission(h, X);
    meetChance(h, X);
    fightRebels(h, X);
    X.Civilians += monthlyGrowth(X);
    earn(h, X);
    judgePresident(h, X);
    dropNegativeStocks(X);
}

/// What it does.
void act(Vantor_Handler &h, int country)
{
    countDownLoans(h, country);
    if (verifyHumanPlayer(h, country))
        callAllies(h, country);
    else if (!checkZombie(h, country))
        govern(h, country);
}

} // namespace

void PassTurnStart(Vantor_Handler &h, int country)
{
    Country X = countryOf(h, country);
    const bool isAlive = stands(h, X);
    if (isAlive)
        live(h, X);
    else if (X.Civilians >= 1 && checkUFO(h, country))
        landReinforcement(X);
    ++X.TurnPass;
    store(h, X);
    if (isAlive)
        act(h, country);
}

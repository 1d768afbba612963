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

namespace {

constexpr PerDifficulty<int> ufoProductionTroops{{25'000, 50'000, 75'000, 100'000, 250'000}};
constexpr PerDifficulty<int> ufoProductionRobots{{250, 500, 750, 1000, 2500}};

void remove(Vantor_Handler &h, loss::Number reason)
{
    const int country = h.X.PlayerID;
    h.X.Civilians = 0;
    h.CheckActivePlayer[country] = 0;
    h.updatePlayerCountryDataX();
    updateLosing(h, country, reason);
}

/// Whether the country in X lives through this month; tells the world when it has ended since the last.
bool stands(Vantor_Handler &h, int country)
{
    const bool active = h.CheckActivePlayer[country] == 1;
    if (h.X.Civilians >= 1 && (!active || h.relationsX.ID[country] < level::itself)) {
        remove(h, loss::overthrown);
        return false;
    }
    if (h.X.Civilians == 0 && h.relationsX.ID[country] == level::itself && h.X.PlayerID >= 1) {
        h.CheckActivePlayer[country] = 0;
        updateLosing(h, country, loss::nobodyLeft);
    }
    return h.X.Civilians >= 1 && h.X.IsPlayer != playedBy::invaders;
}

void rebelsTakeOver(Vantor_Handler &h)
{
    constexpr int enoughRebels = 80; // for every hundred civilians
    const Country &X = h.X;
    const bool succeed = drawBetween(1, 100) > 80;
    if (succeed && X.Civilians >= 1 && X.Rebels >= 1 && X.Rebels > X.Civilians / 100 * enoughRebels)
        remove(h, loss::overthrown);
}

void settleMission(Vantor_Handler &h, int country)
{
    h.getWorldMissionsByID(country);
    if (h.missionSelected < 1)
        return;
    const Event result = getMissionResults(h);
    h.addGeneralNews(country, result.news, result.amount);
}

void meetChance(Vantor_Handler &h, int country)
{
    Event event;
    if (h.X.Civilians >= 1 && h.X.Rebels >= 100'000)
        event = getRandomRebelsAction(h.X);
    else if (h.X.Civilians >= 1 && h.X.Rebels == 0)
        event = getRandomEventAction(h.X);
    if (event.news >= 1 && event.amount >= 1)
        h.addGeneralNews(country, event.news, event.amount);
}

void fightRebels(Vantor_Handler &h, int country)
{
    constexpr int fewRebels = 10, fewTroops = 20'000;
    const Country &X = h.X;
    const bool decided = drawBetween(1, 1000) > 700;
    const bool needed = X.Rebels >= 1 && X.Rebels > X.Civilians / 100 * fewRebels;
    const bool able = X.Civilians >= 1 && X.Troops >= fewTroops && h.relationsX.ID[country] == level::itself;
    if (!decided || !needed || !able || verifyHumanPlayer(h, country))
        return;
    WarOperationSent(h, operation::attackRebels, country);
}

void judgePresident(Vantor_Handler &h, int country)
{
    constexpr int approvalAtWar = -5, approvalWithRebels = -5;
    if (h.X.Mode != mode::president)
        return;
    if (warsOf(h, country) >= 1)
        UpdateApprovalRating(h, country, approvalAtWar);
    if (static_cast<double>(h.X.Civilians) * 0.3 < static_cast<double>(h.X.Rebels))
        UpdateApprovalRating(h, country, approvalWithRebels);
    UpdateRulingTerm(h, country);
}

void earn(Vantor_Handler &h, int country)
{
    h.getPlayerRelationDataX(country);
    const i64 brought = monthlyBudget(h, h.X, h.ConqueredMoneyPerCivX).total;
    judgePresident(h, country);
    h.X.Money = static_cast<int>(std::clamp<i64>(h.X.Money + brought, 0, fullTreasury));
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
Pots dividedTreasury(const Vantor_Handler &h, int wars)
{
    const i64 unit = h.X.Money / 100;
    if (wars >= 1)
        return {.unit = unit, .defence = unit * (h.BudgetDefense + h.BudgetEconomy + h.BudgetResearch)};
    return {.unit = unit,
            .economy = unit * h.BudgetEconomy,
            .research = unit * h.BudgetResearch,
            .defence = unit * h.BudgetDefense};
}

void govern(Vantor_Handler &h)
{
    const int wars = warsOf(h, h.X.PlayerID);
    Pots pots = dividedTreasury(h, wars);
    investAndResearch(h, pots);
    computerDiplomacy(h, h.X.PlayerID, pots, wars);
    buyArms(h, pots);
}

/// Every month a ship of the invaders lands.
void landReinforcement(Country &invaders)
{
    invaders.Troops += ufoProductionTroops[invaders.Difficulty];
    invaders.Robots = saturated(i64{invaders.Robots} + ufoProductionRobots[invaders.Difficulty]);
}

void live(Vantor_Handler &h, int country)
{
    rebelsTakeOver(h);
    settleMission(h, country);
    meetChance(h, country);
    fightRebels(h, country);
    h.X.Civilians += monthlyGrowth(h.X);
    earn(h, country);
    dropNegativeStocks(h.X);
    h.updatePlayerCountryDataX(); // forces that come home are added to the stored country
    countDownLoans(h, country);
    h.getPlayingCountryDataX(country);
    if (h.X.Mode == mode::zombies)
        h.getZombiesData();
    if (verifyHumanPlayer(h, country))
        callAllies(h, country);
    else if (!checkZombie(h, country))
        govern(h);
}

} // namespace

void PassTurnStart(Vantor_Handler &h, int country)
{
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
    if (stands(h, country))
        live(h, country);
    else if (h.X.Civilians >= 1 && checkUFO(h, country))
        landReinforcement(h.X);
    ++h.X.TurnPass;
    h.updatePlayerCountryDataX();
}

#include "rules/game_modes.h"
#include "state/constants.h"
#include "turn/month.h"

GameSettings defineGameSettings(const World &world)
{
    const int temper = temperOfComputers(world);
    const bool isChosen = isTemperChosen(world);
    const auto share = [&](int chosen, int otherwise, PerDifficulty<int> byDifficulty) {
        return !isChosen ? byDifficulty[temper] : world.custom[chosen] >= 1 ? world.custom[chosen] : otherwise;
    };
    const auto upTo = [&](PerTemper upperEnd) { return upperEnd[temper]; };
    return {.BudgetDefense = share(setting::budgetDefence, 25, {{20, 25, 27, 30, 35}}),
            .BudgetEconomy = share(setting::budgetEconomy, 30, {{25, 30, 27, 25, 20}}),
            .BudgetResearch = share(setting::budgetResearch, 20, {{15, 20, 23, 23, 25}}),
            .BudgetRelations = share(setting::budgetRelations, 20, {{35, 20, 16, 14, 10}}),
            .BudgetSpies = share(setting::budgetSpies, 5, {{5, 5, 7, 8, 10}}),
            .RelationsChanceForWar = upTo({{10, 15, 20, 25, 30, 50}}),
            .RelationsChanceForThreaten = upTo({{150, 165, 180, 195, 170, 200}}),
            .RelationsChanceForImprove = upTo({{350, 345, 340, 345, 340, 300}}),
            .RelationsChanceForSignPeace = upTo({{450, 435, 420, 415, 400, 350}}),
            .RelationsChanceForSignAlliance = upTo({{503, 475, 455, 445, 430, 380}}),
            .RelationsChanceForCancelAlliance = upTo({{510, 482, 460, 450, 435, 383}}),
            .RelationsChanceForBreakPeace = upTo({{550, 532, 520, 520, 515, 400}}),
            .RelationsChanceForSourRelations = upTo({{750, 757, 770, 795, 815, 750}}),
            .RelationsChanceForSendMoney = upTo({{825, 817, 820, 835, 860, 800}}),
            .RelationsChanceForSendMilitaryAid = upTo({{875, 877, 870, 875, 900, 860}}),
            .RelationsChanceForMilitaryAssistance = upTo({{925, 957, 945, 955, 975, 950}}),
            .RelationsChanceForAskForHelp = upTo({{995, 997, 998, 998, 999, 999}})};
}

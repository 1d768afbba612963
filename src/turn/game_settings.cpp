#include "rules/economy.h"
#include "rules/game_modes.h"
#include "state/constants.h"
#include "turn/steps.h"

namespace {

struct Band {
    int Diplomacy::*upperEnd;
    PerTemper values;
};
constexpr Band bands[] = {
    {&Diplomacy::RelationsChanceForWar, {{10, 15, 20, 25, 30, 50}}},
    {&Diplomacy::RelationsChanceForThreaten, {{150, 165, 180, 195, 170, 200}}},
    {&Diplomacy::RelationsChanceForImprove, {{350, 345, 340, 345, 340, 300}}},
    {&Diplomacy::RelationsChanceForSignPeace, {{450, 435, 420, 415, 400, 350}}},
    {&Diplomacy::RelationsChanceForSignAlliance, {{503, 475, 455, 445, 430, 380}}},
    {&Diplomacy::RelationsChanceForCancelAlliance, {{510, 482, 460, 450, 435, 383}}},
    {&Diplomacy::RelationsChanceForBreakPeace, {{550, 532, 520, 520, 515, 400}}},
    {&Diplomacy::RelationsChanceForSourRelations, {{750, 757, 770, 795, 815, 750}}},
    {&Diplomacy::RelationsChanceForSendMoney, {{825, 817, 820, 835, 860, 800}}},
    {&Diplomacy::RelationsChanceForSendMilitaryAid, {{875, 877, 870, 875, 900, 860}}},
    {&Diplomacy::RelationsChanceForMilitaryAssistance, {{925, 957, 945, 955, 975, 950}}},
    {&Diplomacy::RelationsChanceForAskForHelp, {{995, 997, 998, 998, 999, 999}}},
};

void setTemper(Vantor_Handler &h, int temper)
{
    for (const Band &band : bands)
        h.*band.upperEnd = band.values[temper];
}

void setChosenBudget(Vantor_Handler &h)
{
    const auto chosen = [&](int share, int otherwise) { return h.custom[share] >= 1 ? h.custom[share] : otherwise; };
    h.BudgetDefense = chosen(setting::budgetDefence, 25);
    h.BudgetEconomy = chosen(setting::budgetEconomy, 30);
    h.BudgetResearch = chosen(setting::budgetResearch, 20);
    h.BudgetRelations = chosen(setting::budgetRelations, 20);
    h.BudgetSpies = chosen(setting::budgetSpies, 5);
}

void setBudgetByDifficulty(Vantor_Handler &h, int difficulty)
{
    constexpr PerDifficulty<int> defence{{20, 25, 27, 30, 35}}, economy{{25, 30, 27, 25, 20}},
        research{{15, 20, 23, 23, 25}}, relations{{35, 20, 16, 14, 10}}, spies{{5, 5, 7, 8, 10}};
    h.BudgetDefense = defence[difficulty];
    h.BudgetEconomy = economy[difficulty];
    h.BudgetResearch = research[difficulty];
    h.BudgetRelations = relations[difficulty];
    h.BudgetSpies = spies[difficulty];
}

} // namespace

void defineGameSettings(Vantor_Handler &h)
{
    const int temper = temperOfComputers(h);
    if (isTemperChosen(h))
        setChosenBudget(h);
    else
        setBudgetByDifficulty(h, temper);
    setTemper(h, temper);
    h.ConqueredMoneyPerCivX = moneyPerConquered(h);
}

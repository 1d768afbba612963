#include "state/constants.h"
#include "turn/steps.h"

namespace {

struct Band {
    int Diplomacy::*upperEnd;
    const PerTemper &values;
};
constexpr Band bands[] = {
    {&Diplomacy::RelationsChanceForWar, Constants::RelationsChanceForWar},
    {&Diplomacy::RelationsChanceForThreaten, Constants::RelationsChanceForThreaten},
    {&Diplomacy::RelationsChanceForImprove, Constants::RelationsChanceForImprove},
    {&Diplomacy::RelationsChanceForSignPeace, Constants::RelationsChanceForSignPeace},
    {&Diplomacy::RelationsChanceForSignAlliance, Constants::RelationsChanceForSignAlliance},
    {&Diplomacy::RelationsChanceForCancelAlliance, Constants::RelationsChanceForCancelAlliance},
    {&Diplomacy::RelationsChanceForBreakPeace, Constants::RelationsChanceForBreakPeace},
    {&Diplomacy::RelationsChanceForSourRelations, Constants::RelationsChanceForSourRelations},
    {&Diplomacy::RelationsChanceForSendMoney, Constants::RelationsChanceForSendMoney},
    {&Diplomacy::RelationsChanceForSendMilitaryAid, Constants::RelationsChanceForSendMilitaryAid},
    {&Diplomacy::RelationsChanceForMilitaryAssistance, Constants::RelationsChanceForMilitaryAssistance},
    {&Diplomacy::RelationsChanceForAskForHelp, Constants::RelationsChanceForAskForHelp},
    {&Diplomacy::RelationsChanceForGiveIndependence, Constants::RelationsChanceForGiveIndependence},
};

void setTemper(Vantor_Handler &h, int temper)
{
    h.ConqueredMoneyPerCivX = Constants::ConqueredMoneyPerCiv[temper];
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
    h.BudgetDefense = Constants::DifficultDefense[difficulty];
    h.BudgetEconomy = Constants::DifficultEconomy[difficulty];
    h.BudgetResearch = Constants::DifficultResearch[difficulty];
    h.BudgetRelations = Constants::DifficultRelations[difficulty];
    h.BudgetSpies = Constants::DifficultSpies[difficulty];
}

int temperByDifficulty(const Country &country)
{
    if (country.Difficulty != 2 && country.Mode == mode::equalCountries)
        return 3;
    return country.Difficulty >= 2 && country.Difficulty <= 5 ? country.Difficulty : 1;
}

} // namespace

void defineGameSettings(Vantor_Handler &h)
{
    const int aggressiveness = h.custom[setting::aggressiveness];
    if (h.db.checkForSandbox() > 0 && aggressiveness >= 1) {
        setChosenBudget(h);
        setTemper(h, aggressiveness <= 6 ? aggressiveness : 1);
    } else {
        const int difficulty = temperByDifficulty(h.X);
        setBudgetByDifficulty(h, difficulty);
        setTemper(h, difficulty);
    }
}

#pragma once

#include "state/map.h"
#include "state/world.h"

/// What the civilians of a country earn in a month, and what it makes of it.
struct Income {
    i64 CivilianMoney = 0;
    int Education = 0;
    int Banks = 0;
};

/// What a civilian of conquered land earns, in millions: less among warlike countries.
double moneyPerConquered(const World &world);
/// By the country's relation row; people of conquered land earn perConquered.
Income incomeOf(const Country &country, Map::Relations relations, double perConquered);
/// Taxes: more with education from level 2 and with banks.
int CalcExtraMoney(const Income &income);
/// The worth of the trade with a partner (1 to 50 or an outside power); war costs.
int CalcTradeProfits(const Income &income, int partner, int relation);
/// Taxes and the trade with the 50 countries; never below 0.
int TotalBudget(const Income &income, int country, Map::Relations relations);

inline constexpr int fullTreasury = 999'999'999;
/// Where money is unlimited, fills the player's treasury.
void refillTreasury(World &world);
/// What a country at war loses of its income where countries sell arms, in per cent.
inline constexpr int lossAtWar = 20;

/// What a month brings the treasury.
struct MonthlyBudget {
    Income income;
    i64 taxes = 0; ///< with what world missions have won
    i64 trade = 0;
    i64 total = 0; ///< unlimited money fills the treasury instead
};
MonthlyBudget monthlyBudget(const World &world, const Country &country);

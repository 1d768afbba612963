#pragma once

#include "state/map.h"

std::string EconomyTradeLevelText(int relation);
/// The picture of an economy news row; empty for none.
std::string economyNewsTypeImageSprite(int newsType, int newsExtraType);

/// Money per civilian of a country; any id but 1 to 50 gives that of equal countries.
inline double CalcCivilianMoney(int country) { return CountryData(country).MoneyPerCiv; }

/// What the civilians of a country earn in a month, and what it makes of it.
struct Income {
    i64 CivlianMoney = 0;
    int Education = 0;
    int Banks = 0;
};

/// Taxes: more with education from level 2 and with banks.
int CalcExtraMoney(const Income &income);
/// The worth of the trade with a partner (1 to 50 or an outside power); war costs.
int CalcTradeProfits(const Income &income, int partner, int relation);
/// Taxes and the trade with the 50 countries; never below 0.
int TotalBudget(const Income &income, int country, Map::Relations relations);

#pragma once

#include "state/row.h"

/// Budgets of computer countries in per cent, and a purchase.
struct Economy {
    int BudgetDefense = 0, BudgetEconomy = 0, BudgetResearch = 0, BudgetRelations = 0, BudgetSpies = 0;
    int unitsMaxCanBuy = 0;
    int SupplierID = 0, weaponTypeCheckID = 0; ///< whom the player asks for arms, and for which
    int quantityTechnologyBuy = 1;             ///< how many levels a purchase asks for
};

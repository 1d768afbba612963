#pragma once

#include "state/row.h"

/// A purchase.
struct Economy {
    int unitsMaxCanBuy = 0;
    int SupplierID = 0, weaponTypeCheckID = 0; ///< whom the player asks for arms, and for which
    int quantityTechnologyBuy = 1;             ///< how many levels a purchase asks for
};

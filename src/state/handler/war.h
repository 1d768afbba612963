#pragma once

#include "state/row.h"

/// The war operation that a player chooses, and what wars change in this month.
struct WarOperation {
    int selectedMission = 0, targetCountry = 0, selectedQuantity = 0;
    bool resendAttack = false;           ///< the war room shall carry out selectedMission as soon as it opens
    PerCountry<int> WarBallisticCID{};   ///< missiles that hit each country this month
    PerCountry<int> CheckActivePlayer{}; ///< 1: the country acts this month
};

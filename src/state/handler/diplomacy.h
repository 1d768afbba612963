#pragma once

#include "state/row.h"

/// What the diplomacy pages show.
struct Diplomacy {
    int diplomacyTypeShow = 0, DCountryID = 0, diplomacyCountryID = 0;
    int newID = 0;                    ///< of the offer that the player looks at
    bool callDiplomacyAction = false; ///< the diplomacy menu shall take the action that was just described
    // Prisoners of war
    int PoWTypeShow = 0, HolderCountryID = 0, OriginCountryID = 0;
};

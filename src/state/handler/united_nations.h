#pragma once

#include "state/row.h"

/// What the player has chosen of a resolution or a vote.
struct UnitedNations {
    int resolutionIDGet = 0; ///< the one that the player looks at or votes on
    int addBribe = 0;        ///< 1 while the player, its target, chooses a bribe against it
    int selectedUNType = 0, selectedBribePool = 0, selectedBribePoolPerCiv = 0;
};

#pragma once

#include "state/row.h"

/// A resolution and a vote on it.
struct UnitedNations {
    int unSenderID = 0, unTargetID = 0, resolutionSenderBribe = 0, resolutionSenderBribeCiv = 0,
        resolutionTargetBribe = 0, resolutionTargetBribeCiv = 0, resolutionTurnsLeft = 0;
    int resolutionIDGet = 0; ///< the one that the player looks at or votes on
    int addBribe = 0;        ///< 1 while the player, its target, chooses a bribe against it
    int selectedUNType = 0, selectedBribePool = 0, selectedBribePoolPerCiv = 0;
};

#pragma once

#include "state/row.h"

#include <string>

/// What screens, and a screen and the turn, leave for each other.
struct ScreenContext {
    int messageScreenReturn = 0; ///< the lobby that a sent message leads back to: 0 of this device
    int countBackClicks = 0, windowType = 0;
    int optionInformationScreen = 0, optionInformationType = 0, redirectInformation = 0, selectedRegionDone = 0;
    bool updateMapUI = false;       ///< the map shall be drawn anew
    bool activateBordersFix = true; ///< the border rows of all countries shall be repaired; so at every start
    bool briefingIsDue = false;     ///< this month's has not been read: the way to the map leads through it
    bool hasPurchasedWeaponsThisTurn = false;
    std::string sharedPicture;                  ///< the file of the last one
    bool requestScreenshotOfMainScreen = false; ///< the map shall be shared as soon as it is shown
    bool sawRewardScreen = false;               ///< once a month is enough
};

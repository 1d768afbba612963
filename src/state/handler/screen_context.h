#pragma once

#include "state/row.h"

/// What screens, and a screen and the turn, leave for each other.
struct ScreenContext {
    int messageScreenReturn = 0; ///< the lobby that a sent message leads back to: 0 of this device
    int showScreenNumber = 0, countBackClicks = 0, windowType = 0;
    int selectScreenForCountryID = 0, optionInformationScreen = 0, optionInformationType = 0, redirectInformation = 0,
        selectedOption = 0, selectedRegionDone = 0;
    bool updateMapUI = false;       ///< the map shall be drawn anew
    bool activateBordersFix = true; ///< the border rows of all countries shall be repaired; so at every start
    bool loadActivated = false, backToNews = false;
    bool checkIfHumanAction = false, selectedUNTypeOP = false;
    bool hasPurchasedWeaponsThisTurn = false;
    int VerifyScreen = 0;                       ///< the list that was open last: 4 diplomacy, 6 economy, 10 and 31 news
    bool requestScreenshotOfMainScreen = false; ///< the map shall be shared as soon as it is shown
    bool sendGameDataToServer = false;          ///< the lobby shall upload the game
    bool sawRewardScreen = false;               ///< once a month is enough
};

#pragma once

#include <string>

/// What a screen leaves for the one that it leads to.
struct ScreenContext {
    int messageScreenReturn = 0; ///< the lobby that a sent message leads back to: 0 of this device
    int countBackClicks = 0, windowType = 0;
    int optionInformationScreen = 0, optionInformationType = 0, redirectInformation = 0, selectedRegionDone = 0;
    int playerIDSelect = 0;                     ///< the slot that a country is chosen for
    bool checkCountrySelect = false;            ///< the server is to learn of a country that was just chosen
    bool briefingIsDue = false;                 ///< this month's has not been read: the way to the map leads through it
    std::string sharedPicture;                  ///< the file of the last one
    bool requestScreenshotOfMainScreen = false; ///< the map shall be shared as soon as it is shown
    bool sawRewardScreen = false;               ///< once a month is enough
};

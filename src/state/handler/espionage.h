#pragma once

#include "state/row.h"

/// A satellite has shown a country the forces of another one.
struct SatellitePhoto {
    int country = 0, target = 0, month = 0;

    bool operator==(const SatellitePhoto &) const = default;
};

/// An espionage mission and the news row that tells of it.
struct Espionage {
    int PrimarySPlayerID = 0, TargetSPlayerID = 0, SpyOP = 0, SpyOPData = 0;
    std::string SpyArray;
    int SpyData2 = 0, SpyHitTechType = 0, spyKind = 0, investigateSpyActivated = 0, investigateSpySuccess = 0,
        newID = 0;
    int spyAmount = 0, SpyIndex = 0, checkSpy = 0;
    int UAVResults = 0, UAVTarget = 0; ///< of the last flight over a country: 30 seen, 31 stopped
    std::vector<SatellitePhoto> photos;
};

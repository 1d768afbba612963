#pragma once

#include "state/row.h"

/// A satellite has shown a country the forces of another one.
struct SatellitePhoto {
    int country = 0, target = 0, month = 0;

    bool operator==(const SatellitePhoto &) const = default;
};

/// What is known of this month alone.
struct Month {
    std::vector<SatellitePhoto> photos;
    bool hasPurchasedWeaponsThisTurn = false;
    int newlyInfectedCountryID = 0;      ///< last month, until it has been told
    PerCountry<int> WarBallisticCID{};   ///< missiles that hit each country this month
    PerCountry<int> CheckActivePlayer{}; ///< 1: the country acts this month
    bool updateMapUI = false;            ///< land has changed hands: the map shall be drawn anew
};

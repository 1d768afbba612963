#pragma once

#include "state/row.h"

/// A satellite has shown a country the forces of another one.
struct SatellitePhoto {
    int country = 0, target = 0, month = 0;

    bool operator==(const SatellitePhoto &) const = default;
};

/// What satellites have shown this month.
struct Espionage {
    std::vector<SatellitePhoto> photos;
};

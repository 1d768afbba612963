#pragma once

#include "state/cells.h"

#include <string>

/// Which countries are infected (1) in a zombie game.
struct Infection {
    PerCountry<int> zombies{};
    int totalZombiesCountries = 0, newlyInfectedCountryID = 0;
    std::string zombiesCountries; ///< their names, joined by ", "
};

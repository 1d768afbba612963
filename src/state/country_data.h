#pragma once

#include "state/country.h"

#include <string_view>

/// What a country is like when a game begins.
struct CountryStart {
    std::string_view word; ///< names its flag and portrait
    std::string_view colour;
    int Land;
    double MoneyPerCiv;
    double BirthRate;
    std::array<i64, cell::count> cells; ///< in the order of COUNTRY_CELLS
};

/// The start of a country. Any id outside 1 to 50 gives that of games in which all countries start equal.
const CountryStart &CountryData(int id);
/// What a country was like when its game began; all alike in a game of equal countries.
const CountryStart &startIn(int mode, int country);
const CountryStart &startOf(const Country &country);

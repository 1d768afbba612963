#pragma once

#include "state/country.h"

/// The newborn of a month for every thousand civilians; agriculture feeds more of them.
double monthlyBirths(const Country &country);
/// By how many people a country grows in a month when nothing else happens.
i64 monthlyGrowth(const Country &country);

#pragma once

#include "rules/technology_orders.h"
#include "ui/framework/row.h"

/// What one more level of a field brings, and what it brings this country now.
std::string technologyDetail(const Texts &texts, const Country &country, const TechnologyItem &item);
/// The level that a country has reached, and the highest; of agriculture what it does to births, of a protection
/// nothing.
Cell technologyLevel(const Texts &texts, const Country &country, const TechnologyItem &item);
/// The same in words, of a protection the months that are left: whoever buys more by ear hears what has come of it.
std::string technologyOwned(const Texts &texts, const Country &country, const TechnologyItem &item);
/// The recruits and units that the country's military industry and missile sites add each month.
std::string monthlyOutputText(const Texts &texts, const Country &country);

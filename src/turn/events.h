#pragma once

#include "state/country.h"
#include "state/world.h"

/// What a month brought a country, as the news tell it; no news: nothing happened.
struct Event {
    int news = 0;
    int amount = 0;
    bool operator==(const Event &) const = default;
};

/// Strong rebels (100,000 or more) may destroy a part of one force.
Event getRandomRebelsAction(Country &country);
/// Money, troops or one force may be won or lost by chance.
Event getRandomEventAction(Country &country);
/// Settles the world mission that the country has started, if any.
Event getMissionResults(World &world, Country &country);

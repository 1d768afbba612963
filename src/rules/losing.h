#pragma once

#include "state/country.h"
#include "state/world.h"

/// Whether the rebels are so many that one month in five they overthrow the government.
bool isNearRevolution(const Country &country);

/// Tells every table that a country has left the game: it is held by lostType - 1000, or lost in another way (see
/// loss). What it held goes the same way. Below 1 nothing is lost and only its infection ends.
void updateLosing(World &world, int targetCountryID, int lostType);

#pragma once

#include "state/vantor_handler.h"

/// Tells every table that a country has left the game: it is held by lostType - 1000, or lost in another way (see
/// loss). What it held goes the same way. Below 1 nothing is lost and only its infection ends.
void updateLosing(Vantor_Handler &h, int targetCountryID, int lostType);

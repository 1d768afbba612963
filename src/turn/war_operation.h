#pragma once

#include "state/vantor_handler.h"

/// Carries out h.selectedMission of X against h.targetCountry, stores what it changes and writes the news. Load X and
/// its relation row first and set h.borderAction. An attack on the own rebels (120) has X itself as its target.
void WarOperationSent(Vantor_Handler &h);

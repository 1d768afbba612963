#pragma once

#include "state/vantor_handler.h"

/// Puts every border row right: who borders on whom follows from what each country holds. Not saved.
void repairBorders(Vantor_Handler &h);

/// Repairs the game of the playing country: its forces come home from every border, blockades and its invasions by sea
/// are lifted, and what countries think of each other agrees. Not saved. False when nobody plays.
bool repairGame(Vantor_Handler &h);

#pragma once

#include "state/world.h"

/// Puts every border row right: who borders on whom follows from what each country holds. Not saved.
void repairBorders(World &world);

/// Repairs the game of the playing country: its forces come home from every border, blockades and its invasions by sea
/// are lifted, and what countries think of each other agrees. Not saved. False when nobody plays.
bool repairGame(World &world);

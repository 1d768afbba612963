#pragma once

#include "state/world.h"

/// The player whose turn it is has finished: hands the turn on, empties the tables of the month and saves. True when
/// the world moves now: always for a single player, after the last one in a game of several.
bool beginPass(World &world);

/// One month of the whole world. Saves nothing; the screen that follows does.
void moveWorld(World &world);

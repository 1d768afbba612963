#pragma once

#include "state/vantor_handler.h"

/// The player whose turn it is has finished: hands the turn on, empties the tables of the month and saves. True when
/// the world moves now: always for a single player, after the last one in a game of several.
bool beginPass(Vantor_Handler &h);

/// One month of the whole world. Saves nothing; the screen that follows does.
void moveWorld(Vantor_Handler &h);

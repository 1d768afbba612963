#pragma once

#include "state/vantor_handler.h"

/// Nobody has joined, and no difficulty is chosen.
void resetMultiplayerData(Vantor_Handler &h);
/// Clears players, settings and countries for the setup of a new game. The emptied tables are not saved yet.
void clearForNewGame(Vantor_Handler &h);

/// What a game needs that is not in its tables: its scenario and its own settings.
void prepareStoredGame(Vantor_Handler &h);
/// Makes the manual save the running game, and saves.
void loadManualSave(Vantor_Handler &h);

#pragma once

#include "state/world.h"

/// The bar of the waiting screen while a game is built: it shows this much when the game is there.
inline constexpr int newGameDone = 920;

/// Sets what the chosen mode leaves no choice of: difficulty, scenario, the game's own settings. Saves.
void setRulesOfMode(World &world);
/// Chooses what the online world says, whatever its creator has played before. Saves.
void setRulesOfWorld(World &world, const TblMultiplayerHistory &online);
/// Takes over the game's own settings, and forgets the month of the last game.
void prepareNewGame(World &world);
/// Fills the emptied tables with the starting world of the chosen game, and saves it.
void buildNewGame(World &world);

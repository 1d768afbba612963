#pragma once

#include "ui/framework/game.h"

/// Lets the player put a game of that kind together. The stored one stays until the new one begins.
void beginSetup(Game &game, int kind);

/// Reads the account row and the settings of the stored game. Every way back into it begins with this: menus and the
/// setup of another game may have changed the values.
void prepareStoredGame(Vantor_Handler &h);
/// Whether one player can go on with the stored game: it is his alone, and he has not seen its end.
bool canContinueAlone(Vantor_Handler &h);
/// Whether there is a game, alone or round this device, that a new one would replace.
bool hasUnfinishedGame(Vantor_Handler &h);

/// Who plays a game, and its month: "Japan, India, 3/1986".
std::string nameOf(const GameStateData &game);
/// Keeps the running game in place of the one kept before. False when it can't be stored: then that one stays.
bool keepGame(Vantor_Handler &h);
/// Replaces the running game by the one that was kept, with the settings it had then.
void loadKeptGame(Vantor_Handler &h);

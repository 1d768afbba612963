#pragma once

#include "state/vantor_handler.h"

struct GameEnd {
    int status = 0;    ///< 0 the game goes on, 1 lost, 2 won
    int ownerCode = 0; ///< who holds the player's country, or how it was lost
};

/// Whether a country has won or lost, by its relation row (X) and the scenario.
GameEnd CheckGameEnd(Vantor_Handler &h, int country);
std::string LostReasons(int ownerCode);
/// The title that a result earns.
std::string GameScoreText(int score, int gameEndStatus, int countriesOwned);

/// The slot that plays after the present one: the next whose player is still in the game.
int getPlayingPlayer(const HotSeat &game);
/// Does the world move after this pass? It does when no later slot still plays.
bool checkRunAI(const HotSeat &game);

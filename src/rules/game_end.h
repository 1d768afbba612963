#pragma once

#include "state/country.h"
#include "state/vantor_handler.h"

/// A scenario that is also won without nuclear weapons.
inline constexpr int disarmament = 28;

struct GameEnd {
    int status = 0;    ///< 0 the game goes on, 1 lost, 2 won
    int ownerCode = 0; ///< who holds the player's country, or how it was lost
};

/// Whether a country has won or lost, by its relations and the scenario.
GameEnd CheckGameEnd(const Vantor_Handler &h, int country);
/// Whether the game of that player is over, whatever it is about. A president's is when he is voted out.
GameEnd endOfGame(Vantor_Handler &h, const Country &player);
/// Whether it is over for whoever's turn it is; the world keeps the answer for the page that tells how it ended.
bool isOver(Vantor_Handler &h);
/// Whether the game ended so for somebody round this device; outcome::none for who can still win or lose.
bool hotSeatHas(Vantor_Handler &h, int status);
inline bool hotSeatGoesOn(Vantor_Handler &h) { return hotSeatHas(h, outcome::none); }
/// What the player held in the end; a lost game counts nothing.
int countriesHeld(const Vantor_Handler &h);
int landHeld(const Vantor_Handler &h);
/// What the leaderboard says of this game.
TblHighScore resultOf(const Vantor_Handler &h);
/// Adds the result to the leaderboard, once. A spectator has none.
void recordResult(Vantor_Handler &h);

/// The slot that plays after the present one: the next whose player is still in the game.
int getPlayingPlayer(const HotSeat &game);
/// Does the world move after this pass? It does when no later slot still plays.
bool checkRunAI(const HotSeat &game);

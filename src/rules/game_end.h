#pragma once

#include "state/country.h"
#include "state/world.h"

/// A scenario that is also won without nuclear weapons.
inline constexpr int disarmament = 28;

struct GameEnd {
    int status = 0;    ///< 0 the game goes on, 1 lost, 2 won
    int ownerCode = 0; ///< who holds the player's country, or how it was lost
};

/// Whether a country has won or lost, by its relations and the scenario.
GameEnd CheckGameEnd(const World &world, int country);
/// Whether the game of that player is over, whatever it is about. A president's is when he is voted out.
GameEnd endOfGame(World &world, const Country &player);
/// Whether it is over for whoever's turn it is; the world keeps the answer for the page that tells how it ended.
bool isOver(World &world);
/// Whether the game ended so for somebody round this device; outcome::none for who can still win or lose.
bool hotSeatHas(World &world, int status);
/// One victory ends the game for all.
inline bool hotSeatGoesOn(World &world) { return hotSeatHas(world, outcome::none) && !hotSeatHas(world, outcome::won); }
/// What the player held in the end; a lost game counts nothing.
int countriesHeld(const World &world);
int landHeld(const World &world);
/// What the leaderboard says of this game.
TblHighScore resultOf(const World &world);
/// Adds the result to the leaderboard, once. A spectator has none.
void recordResult(World &world);

/// The slot that plays after the present one: the next whose player is still in the game.
int getPlayingPlayer(const HotSeat &game);
/// Does the world move after this pass? It does when no later slot still plays.
bool checkRunAI(const HotSeat &game);

#pragma once

#include "state/row.h"

/// The players of a game of several humans.
struct HotSeat {
    int playerTurn = 0; ///< the slot whose turn it is, 1 to 8
    int playersJoined = 0, playersPlaying = 0, AIPlayersSelect = 0, gameTurnNumber = 0, gameTurnTime = 0;
    i64 gamePlayTime = 0;                                   ///< online, seconds left in the turn when it was loaded
    Numbered<int> countrySelect, playerStatus, playerScore; ///< per slot; see fate::
};

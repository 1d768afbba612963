#pragma once

#include "state/row.h"

/// The players of a game of several humans, and the message one of them writes or reads.
struct HotSeat {
    int playerTurn = 0; ///< the slot whose turn it is, 1 to 8
    int playersJoined = 0, playersPlaying = 0, AIPlayersSelect = 0, gameTurnNumber = 0, gameTurnTime = 0;
    i64 gamePlayTime = 0;                                   ///< online, seconds left in the turn when it was loaded
    Numbered<int> countrySelect, playerStatus, playerScore; ///< per slot; see fate::
    int mSenderID = 0, mReceiverID = 0, mCountry = 0, mMessage = 0;
    bool checkCountrySelect = false; ///< the server is to learn of a country that was just chosen
};

#pragma once

#include "state/row.h"

#include <functional>

/// The players of a game of several humans, and the message one of them writes or reads.
struct HotSeat {
    int playerTurn = 0; ///< the slot whose turn it is, 1 to 8
    int playersJoined = 0, playersPlaying = 0, AIPlayersSelect = 0, gameTurnNumber = 0, gameTurnTime = 0;
    i64 gamePlayTime = 0;
    Numbered<int> countrySelect, playerStatus, playerScore; ///< per slot; status 0 plays, any other is out
    Numbered<int> playerID;                                 ///< per slot of an online game: its player there
    int worldID = 0;
    /// What the game server is to learn of a player, and the request itself; unset while no online client runs.
    int selectedWorldID = 0, selectedPlayerID = 0, selectedPlayerStatus = 0, conquestCountry = 0;
    std::function<void()> PostGameMultiplayerUpdatePlayerStatus;
    int mID = 0, mSenderID = 0, mReceiverID = 0, mCountry = 0, mMessage = 0;
    int selectedCountry = 0;         ///< that an online message is about
    bool checkCountrySelect = false; ///< the server is to learn of a country that was just chosen
};

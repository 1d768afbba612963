#pragma once

#include "state/tables.h"

/// What the game server has told: the player, the world he looks at, and the length of the lists.
struct OnlinePlay {
    HistorySlot profile; ///< the player himself; his number there is uID
    HistorySlot card;    ///< the player whose card is open
    int totalPlayersInGame = 0, totalActiveGames = 0;
    std::string gameVersion; ///< that the server holds to be current; empty until it has said so

    /// The world that was created, joined or loaded last, with its players.
    TblMultiplayerHistory onlineWorld;
    Numbered<int> playerSkips;
    int totalMessagesShow = 0;

    /// What is chosen for a world that the player creates.
    int selectedTurnTime = 0, selectedWinConditions = 0;
    std::string enterWorldPassword;

    /// Which request has filled the list of worlds: the searchOption, or ownWorlds.
    int worldsListed = 0;
    static constexpr int ownWorlds = -1;

    /// How long the lists are on the server, of which the tables hold a page.
    int totalWorlds = 0, totalFriends = 0, totalPlayers = 0, totalMessages = 0;
};

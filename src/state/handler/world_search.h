#pragma once

/// The search for online worlds. The server gets all of it; it filters by one.
struct WorldSearch {
    /// 0 every open world; by 1 number, 2 player, 3 humans, 4 scenario, 5 turn time, 6 win condition.
    int searchOption = 0;
    int searchWorldID = 0, searchPlayerID = 0, searchNumPlayers = 0, searchScenario = 0, searchTurnTime = 0,
        searchWinCondition = 0;
};

#pragma once

#include <functional>

/// The search for online worlds.
struct WorldSearch {
    int searchOption = 0; ///< the filter in use: 3 number of players, 4 scenario
    int searchNumPlayers = 0, searchScenario = 0;
    int worldSearchStatus = 0; ///< 1 once the worlds are there
    /// The request itself; unset while no online client runs.
    std::function<void()> PostGameMultiplayerSearchWorld;
};

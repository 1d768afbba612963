#pragma once

#include "state/names.h"
#include "state/row.h"

/// The game being set up or played.
struct GameSetup {
    int typeOfGamePlaying = 0; ///< see gameKind
    bool severalHumans() const { return typeOfGamePlaying >= gameKind::hotSeat; }
    int selectedCountryDone = 0, selectedModeDone = 0, selectedDifficultyDone = 0, gameScenario = 0;
    Numbered<int, 15> custom; ///< the game's own settings, by setting::
    int actualTurnNumber = 0; ///< stamped on every news row
    int initiateTurn = 0, GameEndStatus = 0, GameEndType = 0, ufoCountryID = 0;
    /// Online, when the last player of a month drops out, the first one has a second turn in it.
    bool repeatsMonth() const { return typeOfGamePlaying == gameKind::online && initiateTurn == 1; }
};

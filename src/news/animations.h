#pragma once

#include "state/cells.h"

#include <string_view>

/// Which animation a result screen shows, and which sound it plays.

// The result of a vote; where it has no scene of its own, one of two speakers.
std::string_view GetUNGifByOP_Large(int result);
std::string_view getUNSoundByOP(int result);

// The outcome of an espionage mission
std::string_view GetSpyGifByOP_Large(int outcome);
std::string_view getSpySoundByOP(int outcome);

// A war operation: 0 lost, from 1 on won, below 0 nothing to tell
std::string_view GetWarGifByOP_Large(int operation, int warWin);
std::string_view GetWarSoundByOP(int operation, int warWin);

// A diplomatic action and its answers
std::string_view GetDiplomacyOP_Large(int action, int opCeaseFireData, int opThreatenData);
/// A number for GetRelationsSoundByOP.
int GetDiplomacySound(int action, int opCeaseFireData, int opThreatenData);
std::string_view GetRelationsSoundByOP(int sound);

/// The end as the player's country sees it: status 1 lost, 2 won.
std::string_view GetEndGameAnim_Large(int gameEndStatus, int mode, int difficulty, int turnPass, i64 civilians);

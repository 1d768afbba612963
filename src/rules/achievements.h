#pragma once

#include "state/vantor_handler.h"

/// Those that a player can earn now.
inline constexpr int achievementsToEarn[] = {1, 2, 3, 4, 5, 7, 8};

std::string achievementTextTitle(int achievement);
/// What has to be done for it.
std::string achievementTextInformation(int achievement);
std::string achievementImage(int achievement);
std::string achievementStatusImage(int status);
/// Earned by a recorded game, and not claimed yet.
bool activateAchievementCheck(Vantor_Handler &h, int achievement);
/// Whether the result of this game has earned one that waits to be claimed.
bool hasEarnedAchievement(Vantor_Handler &h, const TblHighScore &game);
/// False when it was claimed before. Saves.
bool claimAchievement(Vantor_Handler &h, int achievement);

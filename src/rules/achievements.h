#pragma once

#include "state/handler/missions.h"
#include "state/tables.h"

#include <string>
#include <vector>

/// Those that a player can earn now.
inline constexpr int achievementsToEarn[] = {1, 2, 3, 4, 5, 7, 8};

std::string achievementTextTitle(int achievement);
/// What has to be done for it.
std::string achievementTextInformation(int achievement);
std::string achievementImage(int achievement);
std::string achievementStatusImage(int status);
/// Earned and not collected yet.
bool activateAchievementCheck(const WorldMissions &player, int achievement);
/// Marks what the recorded games have earned and the player has not collected yet. The newest game comes first.
void findEarnedAchievements(const std::vector<TblHighScore> &games, WorldMissions &player);

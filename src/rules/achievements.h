#pragma once

#include "state/handler/missions.h"

#include <string>

std::string achievementTextTitle(int achievement);
/// What has to be done for it.
std::string achievementTextInformation(int achievement);
std::string achievementImage(int achievement);
std::string achievementStatusImage(int status);
/// Earned and not collected yet.
bool activateAchievementCheck(const WorldMissions &player, int achievement);

#pragma once

#include "state/row.h"

/// The world missions and achievements of the player whose turn it is.
struct WorldMissions {
    int missionPlayerID = 0, missionSelected = 0;
    TwelveInts missionStatus, missionCompleted;
    Numbered<int, 10> achievement;
    Numbered<int, 8> completedAchievement;
};

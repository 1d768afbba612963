#pragma once

#include "state/row.h"

/// The world missions of the player whose turn it is.
struct WorldMissions {
    int missionPlayerID = 0, missionSelected = 0;
    TwelveInts missionStatus, missionCompleted;
};

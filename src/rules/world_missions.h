#pragma once

#include "platform/texts.h"
#include "state/world.h"

struct WorldMission {
    Text name;
    std::array<Text, 3> rewards;
    int money, civilians, troops; ///< money in millions
    int target;                   ///< the progress that is sure to succeed
};
inline constexpr int worldMissions = TwelveInts::count;
const WorldMission &worldMissionNumbered(int number);

/// Games of older versions have no missions until somebody looks at them.
void addMissingWorldMissions(World &world);

struct WorldMissionOrder {
    int country = 0, mission = 0;
};
int whyNot(const World &world, const WorldMissionOrder &order);
void carryOut(World &world, const WorldMissionOrder &order);

#pragma once

#include "state/world.h"

/// Those that a player can earn now.
inline constexpr int achievementsToEarn[] = {1, 2, 3, 4, 5, 7, 8};
/// The first four: win with one of these countries. India counts, too, though the text names only three.
inline constexpr std::array<int, 4> conquests[] = {
    {country::china, country::russia, country::japan},
    {country::turkey, country::indonesia, country::pakistan, country::india},
    {country::oman, country::uzbekistan, country::azerbaijan},
    {country::maldives, country::mongolia, country::cyprus}};

/// Earned by a recorded game, and not claimed yet.
bool activateAchievementCheck(const World &world, int achievement);
/// Whether the result of this game has earned one that waits to be claimed.
bool hasEarnedAchievement(const World &world, const TblHighScore &game);
/// False when it was claimed before. Saves.
bool claimAchievement(World &world, int achievement);

#include "rules/united_nations.h"

#include <gtest/gtest.h>

TEST(UnitedNations, APassedResolutionMovesLevelsInsideItsWindow)
{
    const struct {
        int type, level, after;
    } cases[] = {{2, 3, 2}, {2, 9, 9}, {3, 1, 2}, {3, 7, 7}, {4, 6, 4},   {4, 3, 1},  {4, 7, 7},
                 {4, 1, 1}, {7, 9, 4}, {7, 5, 4}, {7, 3, 3}, {7, 10, 10}, {10, 5, 5}, {4, 1009, 1009}};
    for (const auto &c : cases)
        EXPECT_EQ(levelAfter(c.type, c.level), c.after) << "type " << c.type << " at " << c.level;
}

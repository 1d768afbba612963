#include "rules/united_nations.h"

#include "support/world.h"

TEST(UnitedNations, APassedResolutionMovesLevelsInsideItsWindow)
{
    const struct {
        int type, level, after;
    } cases[] = {{2, 3, 2}, {2, 9, 9}, {3, 1, 2}, {3, 7, 7}, {4, 6, 4},   {4, 3, 1},  {4, 7, 7},
                 {4, 1, 1}, {7, 9, 4}, {7, 5, 4}, {7, 3, 3}, {7, 10, 10}, {10, 5, 5}, {4, 1009, 1009}};
    for (const auto &c : cases)
        EXPECT_EQ(levelAfter(c.type, c.level), c.after) << "type " << c.type << " at " << c.level;
}

TEST(UnitedNations, ResolutionsAreKeptForWhoHasPlayedBeforeTheVote)
{
    TestWorld world;
    Vantor_Handler &h = world.h;
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[1] = 9;
    h.countrySelect[2] = 12;
    EXPECT_EQ(monthsKept(h, resolution::attack, false, 9), 1) << "all others still play this month";
    EXPECT_EQ(monthsKept(h, resolution::attack, false, 12), 2);
}

#include "rules/united_nations.h"

#include "support/world.h"

TEST(UnitedNations, APassedResolutionMovesLevelsInsideItsWindow)
{
    TestWorld world;
    world.addAll();
    const struct {
        int type, minimum, maximum, level, after;
    } cases[] = {{2, 3, 8, 3, 2}, {2, 3, 8, 9, 9},   {3, 1, 6, 1, 2},  {3, 1, 6, 7, 7},
                 {4, 2, 6, 6, 4}, {4, 2, 6, 3, 1},   {4, 2, 6, 7, 7},  {4, 2, 6, 1, 1},
                 {7, 5, 9, 9, 4}, {7, 5, 9, 10, 10}, {10, 0, 0, 5, 5}, {4, 2, 6, 1009, 1009}};
    for (const auto &c : cases) {
        world.relate(5, 8, c.level);
        world.h.getPlayerRelationDataY(5);
        world.h.getPlayerRelationDataZ(8);
        unRelationsUpdate(world.h, 5, 8, c.minimum, c.maximum, c.type);
        world.h.updatePlayerDiplomacyZ(0);
        world.h.updatePlayerDiplomacyY(0);
        EXPECT_EQ(world.relation(5, 8), c.after) << "type " << c.type << " at " << c.level;
        EXPECT_EQ(world.relation(8, 5), c.after);
    }
}

TEST(UnitedNations, AHeldCountryKeepsItsRow)
{
    TestWorld world;
    world.addAll();
    world.relate(5, 8, 6);
    world.relate(8, 8, 1009);
    world.h.getPlayerRelationDataY(5);
    world.h.getPlayerRelationDataZ(8);
    unRelationsUpdate(world.h, 5, 8, 3, 8, 2);
    EXPECT_EQ(world.h.relationsZ.Data[5], 6);
    EXPECT_EQ(world.h.relationsY.Data[8], 5);
}

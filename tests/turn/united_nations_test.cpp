#include "support/world.h"
#include "turn/first_draws.h"
#include "turn/steps.h"

TEST(PassTurnUN, WhoFightsThreeAsksForAnEmbargoThatLastsHalfAYear)
{
    constexpr int besieged = 9, enemies[] = {12, 14, 35};
    TestWorld world;
    world.addAll();
    world.h.CheckActivePlayer[besieged] = 1;
    world.country(besieged, [](Country &c) { c.Money = 1000; });
    world.country(enemies[0], [](Country &c) { c.Money = 2000; });
    for (const int enemy : enemies)
        world.relate(besieged, enemy, 1);

    const FirstDraws draws{100, 100, 15, 5 * enemies[0], 20, 30, 50, 40};
    PassTurnUN(world.h, besieged);
    const std::vector<TblUnitedNationsResolutions> &resolutions = world.saves.game().tblUnitedNationsResolutions;
    ASSERT_EQ(resolutions.size(), 1u);
    EXPECT_EQ(resolutions[0].targetID, enemies[0]);
    EXPECT_EQ(resolutions[0].resolutionType, 1);
    EXPECT_EQ(resolutions[0].resolutionSenderBribe, 200);
    EXPECT_EQ(resolutions[0].resolutionTargetBribe, 1000);
    EXPECT_EQ(countryOf(world.h, besieged).Money, 1000 - 200 - 100);

    for (int month = 1; month <= 6; ++month) {
        EXPECT_EQ(resolutions.size(), 1u) << "in month " << month;
        PassTurnUN(world.h, 1);
    }
    EXPECT_TRUE(resolutions.empty());
}

TEST(PassTurnUN, NoHumanIsTheTargetOfAComputer)
{
    constexpr int besieged = 9, enemies[] = {12, 14, 35};
    TestWorld world;
    world.addAll();
    world.h.typeOfGamePlaying = gameKind::hotSeat;
    world.h.playerTurn = 1;
    world.h.countrySelect[1] = 20;
    world.h.countrySelect[2] = enemies[0];
    world.h.CheckActivePlayer[besieged] = 1;
    for (const int enemy : enemies)
        world.relate(besieged, enemy, level::war);
    const FirstDraws draws{100, 100, 15, 5 * enemies[0]};
    PassTurnUN(world.h, besieged);
    EXPECT_TRUE(world.saves.game().tblUnitedNationsResolutions.empty());
}

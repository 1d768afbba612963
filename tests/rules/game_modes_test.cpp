#include "rules/game_modes.h"

#include "support/scripted_random.h"
#include "support/world.h"

namespace {

struct GameModesTest : testing::Test, TestWorld {
    GameModesTest()
    {
        addAll();
        h.addSandBoxInformation();
        h.typeOfGamePlaying = 1;
        play(h.selectedCountryDone = 7);
    }
};

} // namespace

TEST_F(GameModesTest, TheInfectionStartsAwayFromTheHuman)
{
    const ScriptedRandom draws{7, 7, 7, 9};
    createZombies(h);
    EXPECT_EQ(relation(3, 9), 1);
    EXPECT_EQ(relation(9, 3), 1);
    EXPECT_FALSE(checkZombie(h, 9)) << "this is another game";
    for (const int id : {7, 9})
        country(id, [](Country &c) { c.Mode = mode::zombies; });
    EXPECT_TRUE(checkZombie(h, 9));
    for (const int other : {7, 0, -1, 51, 1009})
        EXPECT_FALSE(checkZombie(h, other)) << other;
}

TEST_F(GameModesTest, AHumansCountryIsDrawnAgainOnlyThreeTimes)
{
    const ScriptedRandom draws{7, 7, 7, 7};
    createZombies(h);
    EXPECT_EQ(h.db.getZombiesData()->ZombiesCountryData[7], 1);
}

TEST_F(GameModesTest, InvadersTakeACountryWithoutHumans)
{
    h.typeOfGamePlaying = 2;
    h.countrySelect[1] = 12;
    h.countrySelect[8] = 13;
    country(20, [](Country &c) { c.Difficulty = 5; });
    const ScriptedRandom draws{12, 13, 20};
    createUFO(h);
    EXPECT_EQ(h.ufoCountryID, 20);
    EXPECT_EQ(h.db.getSandboxData()->sandData[10], 20);
    EXPECT_EQ(relation(20, 12), 1);
    const Country invaders = countryOf(h, 20);
    EXPECT_EQ(invaders.Troops, 2'500'000);
    EXPECT_EQ(invaders.TechRobots, 75);
    EXPECT_EQ(invaders.IsPlayer, 999);
}

TEST_F(GameModesTest, TheApprovalOfAHumanPresident)
{
    const struct {
        int country, before, points, after;
    } cases[] = {{7, 95, 10, 100}, {7, 3, -10, 0}, {9, 50, 5, 50}};
    for (const auto &c : cases) {
        h.custom[12] = c.before;
        UpdateApprovalRating(h, c.country, c.points);
        EXPECT_EQ(h.custom[12], c.after);
    }
    h.custom[13] = 1;
    UpdateRulingTerm(h, 7);
    UpdateRulingTerm(h, 7);
    EXPECT_EQ(h.custom[13], 0);
}

TEST_F(GameModesTest, ASpectatorWatchesUntilOneIsLeft)
{
    h.CheckActivePlayer[3] = h.CheckActivePlayer[50] = 1;
    EXPECT_FALSE(CheckSpectatorGameEnd(h));
    h.CheckActivePlayer[50] = 0;
    EXPECT_TRUE(CheckSpectatorGameEnd(h));
}

TEST(GameModes, UnknownDifficultiesAreEasy)
{
    for (const int easy : {0, 1, 6}) {
        EXPECT_EQ(totalTurnUntilFindCure(easy), 72);
        EXPECT_EQ(countryGetInfected(easy), 5);
        EXPECT_EQ(allowSellFromSupplier(easy), 25);
    }
    EXPECT_EQ(totalTurnUntilFindCure(5), 120);
}

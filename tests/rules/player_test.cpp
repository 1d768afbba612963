#include "rules/player.h"

#include "support/world.h"

TEST(Player, AloneOnlyTheOwnCountryIsHuman)
{
    TestWorld world;
    world.addAll();
    world.h.typeOfGamePlaying = 1;
    world.play(12);
    world.h.countrySelect[1] = 9;
    EXPECT_TRUE(verifyHumanPlayer(world.h, 12));
    EXPECT_FALSE(verifyHumanPlayer(world.h, 9));
    EXPECT_EQ(getHumanPlayerNumber(world.h), 12);
    world.country(12, [](Country &country) { country.Mode = mode::spectator; });
    EXPECT_FALSE(verifyHumanPlayer(world.h, 12)) << "a spectator plays no country";
    EXPECT_EQ(getHumanPlayerNumber(world.h), 0) << "nor can he answer an offer";
}

TEST(Player, InAGameOfSeveralEverySlotIsHuman)
{
    TestWorld world;
    world.h.typeOfGamePlaying = 2;
    world.h.countrySelect[8] = 9;
    EXPECT_TRUE(verifyHumanPlayer(world.h, 9));
    EXPECT_TRUE(verifyHumanPlayer(world.h, 0)) << "an empty slot";
    EXPECT_FALSE(verifyHumanPlayer(world.h, 12));
    for (const auto &[turn, country] : {std::pair{8, 9}, {1, 0}, {0, 0}, {9, 0}, {-1, 0}}) {
        world.h.playerTurn = turn;
        EXPECT_EQ(getHumanPlayerNumber(world.h), country) << turn;
    }
}

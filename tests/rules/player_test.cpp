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

class PlayerOfSeveral : public testing::TestWithParam<int> {};
INSTANTIATE_TEST_SUITE_P(Kinds, PlayerOfSeveral, testing::Values(gameKind::hotSeat, gameKind::online));

TEST_P(PlayerOfSeveral, ReadsOnceWhatHappensWithoutAnOrder)
{
    constexpr int computer = 20, seats[] = {0, 9, 12, 35};
    TestWorld world;
    Vantor_Handler &h = world.h;
    world.addAll();
    h.typeOfGamePlaying = GetParam();
    std::copy(std::begin(seats), std::end(seats), &h.countrySelect[0]);
    constexpr int month = 5, slots = 3;
    for (int turn = 1; turn <= slots; ++turn)
        for (int reader = 1; reader <= slots; ++reader)
            for (const int actor : {computer, seats[1], seats[2], seats[3]}) {
                if (actor == seats[reader] || turn == reader)
                    continue;
                h.playerTurn = turn;
                h.gameTurnNumber = month;
                const int stored = monthOfNewsFor(h, actor, seats[reader]);
                std::vector<int> readIn;
                for (int now = reader > turn ? month : month + 1; now <= month + 3; ++now) {
                    world.country(seats[reader], [=](Country &c) { c.TurnPass = now; });
                    const bool isKept = stored >= now - 1; // the month forgets older news
                    if (isKept && isSinceLastTurn(h, stored, actor, seats[reader]))
                        readIn.push_back(now);
                }
                EXPECT_EQ(readIn, std::vector{reader > turn ? month : month + 1})
                    << actor << " toward " << reader << " in turn " << turn;
            }
}

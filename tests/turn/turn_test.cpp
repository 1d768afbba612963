#include "support/world.h"
#include "turn/turn.h"

namespace {

constexpr int hotSeat = 2, slots = 3;
constexpr int countryOf[] = {0, 9, 12, 35};

void seatPlayers(TestWorld &world, int turn)
{
    world.addAll();
    world.h.typeOfGamePlaying = hotSeat;
    world.h.playersPlaying = slots;
    world.h.playerTurn = turn;
    world.h.gameTurnNumber = 5;
    for (int slot = 1; slot <= slots; ++slot) {
        world.h.countrySelect[slot] = countryOf[slot];
        world.country(countryOf[slot], [slot](Country &c) { c.IsPlayer = slot; });
    }
    world.h.db.addHotSeatPlayersData(world.h.hotSeatRow());
}

TEST(Turn, TheWorldMovesWhenEveryPlayerHasPassed)
{
    const struct {
        const char *what;
        int turn, fallen, out;
        int next;
        bool worldMoves;
    } cases[] = {
        {"others still play", 1, 0, 0, 2, false},
        {"the last one passes", 3, 0, 0, 1, true},
        {"the last one has fallen long ago", 2, 3, 3, 1, true},
        {"the last one falls in his own turn", 3, 3, 0, 1, true},
        {"the last one fell in his neighbour's turn", 3, 3, 3, 1, true},
        {"the first one fell when the world moved", 1, 1, 1, 2, false},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        TestWorld world;
        seatPlayers(world, c.turn);
        if (c.fallen > 0)
            world.country(countryOf[c.fallen], [](Country &country) { country.Civilians = 0; });
        world.h.playerStatus[c.out] = 1;
        world.h.updateHotSeatPlayersDataDone();

        EXPECT_EQ(beginPass(world.h), c.worldMoves);
        EXPECT_EQ(world.h.playerTurn, c.next);
        EXPECT_EQ(world.h.gameTurnNumber, c.worldMoves ? 6 : 5);
        for (int slot = 1; slot <= slots; ++slot)
            EXPECT_EQ(world.h.playerStatus[slot], slot == c.fallen) << slot;
    }
}

TEST(Turn, WhoThoughtTooLongStaysKnownAsSuchWhenHisCountryFalls)
{
    TestWorld world;
    seatPlayers(world, 1);
    world.h.typeOfGamePlaying = gameKind::online;
    world.h.playerStatus[2] = fate::outByServer;
    for (const int slot : {2, 3})
        world.country(countryOf[slot], [](Country &country) { country.Civilians = 0; });
    beginPass(world.h);
    EXPECT_EQ(world.h.playerStatus[2], fate::outByServer);
    EXPECT_EQ(world.h.playerStatus[3], fate::out);
}

} // namespace

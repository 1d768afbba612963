#include "support/world.h"

#include "state/names.h"

TEST(Rows, CountriesComeToALevelButMarksOfLostOnesStay)
{
    TestWorld world;
    world.addAll();
    Vantor_Handler &h = world.h;
    setRelation(h, 9, 12, 1000 + 30);
    relate(h, 9, 12, level::war);
    EXPECT_EQ(relation(h, 9, 12), 1030);
    EXPECT_EQ(relation(h, 12, 9), level::war);

    relate(h, 9, 9, level::war);
    EXPECT_EQ(relation(h, 9, 9), level::itself);
}

TEST(Rows, NothingHappensToWhatDoesNotExist)
{
    TestWorld world;
    world.add(9);
    Vantor_Handler &h = world.h;
    const GameStateData before = deepCopy(h.saves.game());
    for (const int nobody : {0, -1, 51, 1030}) {
        relate(h, 9, nobody, level::war);
        setRelation(h, nobody, 9, level::war);
        change(h, nobody, [](Country &country) { country.Money = 5; });
        EXPECT_EQ(relation(h, 9, nobody), 0);
        EXPECT_EQ(countryOf(h, nobody).Money, 0);
    }
    EXPECT_EQ(h.saves.game().tblCountry, before.tblCountry);
    EXPECT_EQ(h.saves.game().tblRelations, before.tblRelations);
}

TEST(Rows, TheOwnCountryIsThatOfWhoeversTurnItIs)
{
    TestWorld world;
    world.addAll();
    for (const int id : {12, 30})
        world.country(id, [=](Country &country) { country.IsPlayer = id == 12 ? 1 : 2; });
    const struct {
        int game, turn, country;
    } cases[] = {{gameKind::singlePlayer, 2, 12}, // left over from another game
                 {gameKind::hotSeat, 1, 12},
                 {gameKind::hotSeat, 2, 30},
                 {gameKind::online, 0, 0}};
    for (const auto &[game, turn, country] : cases) {
        world.h.typeOfGamePlaying = game;
        world.h.playerTurn = turn;
        EXPECT_EQ(ownCountry(world.h).PlayerID, country) << "game " << game << ", turn " << turn;
    }
}

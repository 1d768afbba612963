#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/new_game.h"

TEST(NewGame, ACustomScenarioDecidesWhoStandsWhere)
{
    constexpr int owner = 9, held = 22, friends[] = {5, 7};
    const SeededDraws draws(1);
    TestWorld world;
    Vantor_Handler &h = world.h;
    h.typeOfGamePlaying = h.selectedModeDone = h.selectedDifficultyDone = 1;
    h.selectedCountryDone = owner;
    h.gameScenario = 100;
    h.alliancesNumber = h.relationsNumber = 1;
    h.alliance[5] = {.type = 1, .members = 2};
    for (const int member : friends)
        h.alliance[5].selectedCountries[member] = member;
    h.relationGroup[1] = {.type = 1000 + owner, .target = owner, .totalCountries = 1};
    h.relationGroup[1].selectedCountries[held] = held;
    h.relationGroup[2] = {.type = 1, .target = friends[0], .totalCountries = 2};
    for (const int member : {friends[0], held})
        h.relationGroup[2].selectedCountries[member] = member;
    prepareNewGame(h);
    buildNewGame(h);

    EXPECT_EQ(world.relation(friends[0], friends[1]), 10);
    EXPECT_EQ(world.relation(friends[0], friends[0]), 100);
    EXPECT_EQ(world.relation(friends[0], held), 1000 + owner) << "a held country has no wars of its own";
    h.getPlayingCountryDataX(owner);
    EXPECT_EQ(h.X.IsPlayer, 1);
    EXPECT_EQ(h.X.Civilians, CountryData(owner).cells[cell::Civilians] + CountryData(held).cells[cell::Civilians]);
    EXPECT_EQ(h.db.getPlayerDataID(held)->PlayerData[cell::Civilians], 0);
    EXPECT_EQ(BorderRow(h.db.getBorderDataByPlayerID(owner)->BorderData).Country[held], 1);
}

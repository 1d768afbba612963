#include "rules/independence.h"

#include "rules/borders.h"
#include "state/names.h"
#include "support/world.h"

namespace {

struct IndependenceTest : testing::Test, TestWorld {
    IndependenceTest() { addAll(); }
};

} // namespace

TEST_F(IndependenceTest, AFreedCountryIsNeutralToAllWhoAreFree)
{
    constexpr int liberator = 12, freed = 7, enemy = 20, held = 30, freeAgain = 31;
    markLost(h, held, 1012);
    relate(freed, enemy, level::war);
    h.db.getRelationsDataID(held)->RelationsCountryData.set(freed, level::hostile);
    h.db.getRelationsDataID(freed)->RelationsCountryData.set(freeAgain, 1009);
    letGo(h, liberator, freed);
    EXPECT_EQ(relation(enemy, freed), level::neutral);
    EXPECT_EQ(relation(freed, enemy), level::neutral);
    EXPECT_EQ(relation(freed, liberator), level::alliance);
    EXPECT_EQ(relation(freed, held), 1012);
    EXPECT_EQ(relation(held, freed), level::hostile);
    EXPECT_EQ(relation(freed, freeAgain), level::neutral) << "it would look held for ever";
    EXPECT_EQ(relation(freed, freed), level::itself);
}

TEST_F(IndependenceTest, AFreedCountryDoesNotFindItsOldWarsAgain)
{
    constexpr int liberator = 12, freed = 7, neighbour = 20, overseas = 33;
    BorderRow borders;
    borders.Country[neighbour] = 1;
    borders.Troops[neighbour] = 300'000;
    h.updateBordersDataAfterWar(freed, borders);
    h.db.getInvadeData(freed)->InvadeData.set(overseas, 1);
    lendForces(h, neighbour, freed);
    lendForces(h, freed, overseas);
    setBlockade(h, freed, true);
    letGo(h, liberator, freed);
    EXPECT_EQ(bordersOf(h, freed).forces(neighbour), LandForces());
    EXPECT_EQ(bordersOf(h, freed).Country[neighbour], 1);
    EXPECT_EQ(h.db.getInvadeData(freed)->InvadeData[overseas], 0);
    EXPECT_EQ(monthsLent(h, neighbour, freed) + monthsLent(h, freed, overseas), 0) << "nobody takes it back from them";
    EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[freed], 0) << "it can buy weapons at once";
}

TEST_F(IndependenceTest, WhoLetsItsLastCoastGoIsNotBlockadedAnyMore)
{
    using namespace country;
    for (const int held : {vietnam, myanmar})
        markLost(h, held, 1000 + laos);
    setBlockade(h, laos, true);
    letGo(h, laos, vietnam);
    EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[laos], 1);
    letGo(h, laos, myanmar);
    EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[laos], 0) << "it could buy no weapons until all its wars were over";
}

TEST_F(IndependenceTest, WhoeverFreesACountryItsHumanPlaysOn)
{
    constexpr int liberator = 12, freed = 7, slot = 2;
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[slot] = freed;
    h.playerStatus[slot] = fate::out;
    h.db.addHotSeatPlayersData(h.hotSeatRow());
    letGo(h, liberator, freed);
    EXPECT_EQ(h.db.getHotSeatPlayersData()->slots[slot].playerStatus, fate::playing) << "or nobody would govern it";
}

TEST_F(IndependenceTest, AmongEqualCountriesAllPeoplesAreEqual)
{
    const Country holder{.Mode = mode::equalCountries, .Civilians = 30'000'000};
    EXPECT_EQ(freedCivilians(holder, country::nepal), 3'500'000);
    EXPECT_EQ(freedCivilians(holder, country::maldives), 3'500'000);
}

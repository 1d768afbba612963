#include "state/map.h"

#include "support/scripted_random.h"
#include "support/world.h"

namespace {

/// A row in which everybody is neutral but these.
PerCountry<int> relationsWith(std::initializer_list<std::pair<int, int>> entries)
{
    PerCountry<int> relations;
    relations.fill(7);
    for (const auto &[country, level] : entries)
        relations[country] = level;
    return relations;
}

} // namespace

TEST(Relations, Counts)
{
    const auto row = relationsWith({{3, 100}, {50, 1003}, {5, 1}, {6, 2}, {7, 3}, {8, 10}, {9, 10002}, {10, 6}});
    EXPECT_EQ(Map::CountryOwned(row, 3), 2);
    EXPECT_EQ(Map::CountryLandMass(row, 3), 86600 + 527968);
    EXPECT_EQ(Map::CountriesAtWar(row), 1);
    EXPECT_EQ(Map::CountriesAllies(row), 1);
    EXPECT_EQ(Map::CountriesCanSpy(row), 4);
    EXPECT_EQ(Map::CountriesCanBomb(row), 2);
    EXPECT_EQ(Map::ForcesBackFromBorder(row, relationsWith({})), 49) << "all but the enemy";
    EXPECT_EQ(Map::CountriesCanSpy({}), 0) << "no row";
}

TEST(Relations, FleetsReachCoasts)
{
    EXPECT_TRUE(Map::checkIfNoSea(relationsWith({}), 1));
    EXPECT_FALSE(Map::checkIfNoSea(relationsWith({{1, 1009}}), 1)) << "held";
    EXPECT_FALSE(Map::checkIfNoSea(relationsWith({}), 3));
    EXPECT_TRUE(Map::checkIfIsland(44));
    EXPECT_FALSE(Map::checkIfIsland(10));
}

TEST(Relations, HowFarTheyFall)
{
    const int cases[][3] = {{5, 1, 1}, {5, 3, 2}, {7, 3, 3}, {3, 2, 0}, {4, 3, 1}, {10, 2, 0}};
    for (const auto &[relation, by, falls] : cases)
        EXPECT_EQ(Map::checkIfCanDecreaseRelations(relation, by), falls) << relation << " by " << by;
}

TEST(Relations, ChoicesFollowTheDrawOrFallBack)
{
    TestWorld world;
    const auto row = relationsWith({{4, 1}, {17, 1}, {30, 1}, {20, 1012}});
    const PerCountry<int> noBorders{};
    {
        const ScriptedRandom draws{83, 83, 251, 251, 251, 100, 96, 251};
        EXPECT_EQ(Map::selectRandomTargetCountry(world.h.db, row, 12, 0, 4, 9), 17);
        EXPECT_EQ(Map::CountriesAtWarWithNoBorderSeaInvade(row, noBorders, 12), 17);
        EXPECT_EQ(Map::selectRandomTargetCountry(world.h.db, row, 12, 0, 4, 9), 30);
        EXPECT_EQ(Map::selectRandomTargetCountry(world.h.db, row, 12, 0, 4, 30), 0) << "the player's country";
        EXPECT_EQ(Map::CountriesAtWarWithNoBorderSeaInvade(row, noBorders, 12), 4);
        EXPECT_EQ(Map::selectRandomTargetCountryGiveIndependence(row, 12), 20);
        EXPECT_EQ(Map::selectRandomTargetCountryGiveIndependence(row, 12), 20);
        EXPECT_EQ(Map::selectRandomTargetCountryGiveIndependence(row, 12), 0);
    }
    EXPECT_EQ(Map::selectTargetCountryJoinWarXY(row, relationsWith({{4, 4}, {17, 4}}), 12, 9), 17);
    EXPECT_EQ(Map::selectTargetCountryByRelations(row, 0, 4), 4);
}

TEST(Relations, TheLastCountryIsChosenOnceItIsInTheNews)
{
    TestWorld world;
    const auto row = relationsWith({{50, 1}});
    for (const int expected : {0, 0, 0, 0, 0, 50}) {
        const ScriptedRandom draws{900};
        EXPECT_EQ(Map::selectRandomTargetCountry(world.h.db, row, 12, 0, 4, 9), expected);
        world.h.addDiplomacyNews(3, 50, 2, 7, {});
    }
}

TEST(Suppliers, OfComputerCountries)
{
    enum { tanks = 3, robots = 4, jets = 9, ballistic = 12, carriers = 14 };
    const PerCountry<int> nobody{};
    const struct {
        const char *what;
        int weapon, technology, usa;
        PerCountry<int> relations;
        std::vector<double> draws;
        int supplier;
    } cases[] = {
        {"its own tanks", tanks, 4, 10, nobody, {}, 12},
        {"nobody sells carriers", carriers, 0, 10, nobody, {1000}, 0},
        {"robots from the USA whatever the draw", robots, 0, 1, nobody, {900}, 51},
        {"jets from nobody", jets, 1, 0, nobody, {1}, 0},
        {"tanks from the black market", tanks, 1, 0, nobody, {1}, 100},
        {"tanks from a friend", tanks, 1, 0, relationsWith({{33, 8}}), {1000}, 33},
        {"missiles where the draw falls", ballistic, 0, 0, relationsWith({{9, 10}, {35, 10}}), {651}, 9},
        {"missiles not from India", ballistic, 0, 0, relationsWith({{12, 10}}), {701}, 100},
    };
    for (const auto &c : cases) {
        const ScriptedRandom draws(c.draws);
        Country buyer{.PlayerID = 12};
        buyer.TechTanks = buyer.TechJets = c.technology;
        buyer.RelationsWithUSA = c.usa;
        EXPECT_EQ(Map::selectRandomWeaponSupplier(buyer, c.relations, c.weapon), c.supplier) << c.what;
    }
}

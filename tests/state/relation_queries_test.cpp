#include "state/map.h"

#include "support/relations.h"

#include <gtest/gtest.h>

TEST(Relations, Counts)
{
    const auto row = relationsWith({{3, 100}, {50, 1003}, {5, 1}, {6, 2}, {7, 3}, {8, 10}, {9, 10002}, {10, 6}});
    EXPECT_EQ(Map::CountryOwned(row, 3), 2);
    EXPECT_EQ(Map::CountryLandMass(row, 3, mode::classic), 86600 + 527968);
    EXPECT_EQ(Map::CountryLandMass(row, 3, mode::equalCountries), 2 * 100'000);
    EXPECT_EQ(Map::CountriesAtWar(row), 1);
    EXPECT_EQ(Map::CountriesAllies(row), 1);
    EXPECT_EQ(Map::CountriesCanSpy(row), 4);
    EXPECT_EQ(Map::CountriesCanBomb(row), 2);
    EXPECT_EQ(Map::CountriesCanSpy({}), 0) << "no row";
}

TEST(Relations, FleetsReachCoasts)
{
    EXPECT_TRUE(Map::checkIfNoSea(relationsWith({}), 1));
    EXPECT_FALSE(Map::checkIfNoSea(relationsWith({{1, 1009}}), 1)) << "held";
    EXPECT_FALSE(Map::checkIfNoSea(relationsWith({{14, 1001}}), 1)) << "it holds one";
    EXPECT_TRUE(Map::checkIfNoSea(relationsWith({{2, 1001}}), 1)) << "that has none either";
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

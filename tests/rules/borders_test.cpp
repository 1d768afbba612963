#include "rules/borders.h"

#include <gtest/gtest.h>

namespace {

constexpr int there = 7;

BorderRow flagged()
{
    BorderRow row;
    row.Country[there] = 1;
    return row;
}

std::vector<int> flags(const BorderCells &cells)
{
    const BorderRow row(cells);
    std::vector<int> countries;
    for (int country = 0; country < static_cast<int>(row.Country.size()); ++country)
        if (row.Country[country] == 1)
            countries.push_back(country);
    return countries;
}

} // namespace

TEST(Borders, ForcesMoveInWholeHundreds)
{
    const struct {
        const char *what;
        int movement;
        LandForces home, border, homeAfter, borderAfter;
    } cases[] = {
        {"all, up to a limit",
         101,
         {1'500'000'000, 5, 6, 7, 8},
         {},
         {500'000'001, 0, 0, 0, 0},
         {999'999'999, 5, 6, 7, 8}},
        {"20,000 troops", 102, {20'001, 5}, {}, {1, 5}, {20'000}},
        {"half", 126, {150, 0, 75, 0, 250}, {}, {100, 0, 0, 0, 150}, {50, 0, 75, 0, 100}},
        {"half of few", 126, {100}, {}, {}, {100}},
        {"a quarter back", 133, {}, {1000, 0, 0, 0, 150}, {0, 0, 0, 0, 25}, {1000, 0, 0, 0, 125}},
        {"a quarter of more back", 133, {}, {1001, 100}, {250, 100}, {751}},
        {"all back", 131, {1, 1, 1, 1, 1}, {2, 3, 4, 5, 6}, {3, 4, 5, 6, 7}, {}},
        {"no room at the border", 101, {1'000}, {2'147'483'600}, {953}, {2'147'483'647}},
        {"no room at home", 131, {0, 2'147'483'600}, {0, 100}, {0, 2'147'483'647}, {0, 53}},
        {"not that many", 102, {300}, {}, {}, {300}},
        {"another operation", 110, {300}, {5}, {300}, {5}},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        BorderRow row = flagged();
        returnForcesFromWar(there, c.border, row);
        Country home;
        setLandForces(home, c.home);
        updateBordersForces(c.movement, there, home, row);
        EXPECT_EQ(landForces(home), c.homeAfter);
        EXPECT_EQ(row.forces(there), c.borderAfter);
    }
}

TEST(Borders, ForcesAreLostWhereThereIsNoBorder)
{
    BorderRow row;
    Country home{.Troops = 500};
    updateBordersForces(101, there, home, row);
    EXPECT_EQ(home.Troops, 0);
    EXPECT_EQ(row, BorderRow());
}

TEST(Borders, EverybodyComesHome)
{
    BorderRow row = flagged();
    for (const int country : {0, 7, 50})
        returnForcesFromWar(country, {10, 1, 2, 3, 4}, row);
    Country home;
    updateBordersForces(136, 0, home, row);
    EXPECT_EQ(landForces(home), (LandForces{30, 3, 6, 9, 12}));
    EXPECT_EQ(row, flagged());
}

TEST(Borders, ARepairLooksAtNeighboursAndHeldCountries)
{
    PerCountry<int> relations{};
    relations[1] = 100;
    relations[9] = 1001;
    relations[20] = 1002;
    BorderRow before;
    for (const int country : {1, 30, 33})
        before.Country[country] = 1;
    before.Artillery[33] = 5;
    // Afghanistan holds China; an empty border far away is gone, one with artillery stays.
    EXPECT_EQ(flags(fixBordersData(1, relations, before.cells())),
              (std::vector{6, 9, 12, 14, 19, 21, 22, 26, 27, 28, 29, 31, 33, 35, 42, 46, 48, 49}));
    EXPECT_EQ(flags(fixBordersData(18, relations, {})), std::vector{18}) << "an island";
}

TEST(Borders, AConquestAddsNeighbours)
{
    EXPECT_EQ(flags(BordersOwnershipUpdate(10, 0, {})), std::vector{45});
    EXPECT_EQ(flags(BordersOwnershipUpdate(10, 16, {})), (std::vector{17, 23, 32, 40, 45}));
}

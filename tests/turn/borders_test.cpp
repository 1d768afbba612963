#include "rules/arms_market.h"
#include "rules/borders.h"
#include "support/scripted_random.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/steps.h"

namespace {

constexpr int ours = 15, neighbour = 14, second = 17, overseas = 33;

/// One country that has only what the case gives it; everybody else is as at the start of a game.
struct BorderWorld : TestWorld {
    explicit BorderWorld(Country as, int id = ours)
    {
        addAll();
        h.CheckActivePlayer.fill(1);
        as.PlayerID = id;
        as.Civilians = std::max<i64>(as.Civilians, 1);
        country(id, [&](Country &stored) { stored = as; });
        for (const int other : {neighbour, second})
            border(id, other);
    }
    void border(int a, int b) { h.db.getBorderDataByPlayerID(a)->BorderData.set(6 * b, 1); }
    void disarm(int id)
    {
        country(id, [](Country &c) { c = {.PlayerID = c.PlayerID, .Civilians = 1000}; });
    }
    Country month(int id = ours)
    {
        PassTurnBordersCheck(h, id);
        return countryOf(h, id);
    }
    LandForces front(int facing, int id = ours)
    {
        return BorderRow(h.db.getBorderDataByPlayerID(id)->BorderData).forces(facing);
    }
};

TEST(PassTurnBordersCheck, MilitaryIndustryProducesByLevel)
{
    const i64 people = CountryData(ours).cells[cell::Civilians];
    struct {
        int level;
        i64 civilians, troops;
        int APCs, artillery, tanks, antiAir, carriers;
    } const cases[] = {
        {0, people, 0, 0, 0, 0, 0, 0},           {1, people, 1'000, 0, 0, 0, 0, 0}, {1, people - 1, 0, 0, 0, 0, 0, 0},
        {2, people, 2'000, 1, 0, 0, 0, 0},       {4, people, 4'000, 1, 1, 0, 0, 0}, {5, people, 5'000, 1, 1, 1, 1, 0},
        {90, people, 25'000, 30, 30, 18, 18, 1},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.level);
        BorderWorld world({.Civilians = c.civilians, .TechMilitaryIndustry = c.level, .TechBallistic = 2});
        const Country after = world.month();
        EXPECT_EQ(std::min<i64>(after.Troops, 25'000), c.troops);
        EXPECT_EQ(after.APCs, c.APCs);
        EXPECT_EQ(after.Artillery, c.artillery);
        EXPECT_EQ(after.Tanks, c.tanks);
        EXPECT_EQ(after.AntiAir, c.antiAir);
        EXPECT_EQ(after.AircraftCarriers, c.carriers);
        EXPECT_EQ(after.BallisticMissiles, 2);
    }
}

TEST(PassTurnBordersCheck, EqualCountriesRecruitAlike)
{
    const i64 people = CountryData(0).cells[cell::Civilians];
    for (const int id : {country::maldives, country::china}) {
        BorderWorld world({.Mode = mode::equalCountries, .Civilians = people, .TechMilitaryIndustry = 1}, id);
        EXPECT_EQ(world.month(id).Troops, 1'000) << id;
    }
}

TEST(PassTurnBordersCheck, SoldiersAboveTheActiveDutyGoHomeInSteps)
{
    const i64 duty = CountryData(ours).cells[cell::Troops];
    BorderWorld world({.Civilians = 500, .Reserves = static_cast<int>(3 * duty), .Troops = duty + 70});
    const Country after = world.month();
    EXPECT_EQ(after.Troops, duty);
    EXPECT_EQ(after.Reserves, 3 * duty);
    EXPECT_EQ(after.Civilians, 570);
}

TEST(PassTurnBordersCheck, MercenariesStayWithWhoeverHiredThem)
{
    TestWorld world;
    world.addAll();
    world.h.CheckActivePlayer.fill(1);
    const auto soldiers = [&](int id) { return countryOf(world.h, id).Troops + countryOf(world.h, id).Reserves; };
    int hired = 0;
    for (int id = 1; id <= countries; ++id) {
        world.country(id, [](Country &c) { c.Money = 100'000, c.TechMilitaryIndustry = 0; });
        const int most = armsOffer(world.h, id, blackMarketSupplier, weapon::Mercenaries).most;
        if (most == 0)
            continue;
        carryOut(world.h, {id, blackMarketSupplier, weapon::Mercenaries, most});
        const i64 before = soldiers(id);
        PassTurnBordersCheck(world.h, id);
        EXPECT_EQ(soldiers(id), before) << id;
        ++hired;
    }
    EXPECT_GT(hired, 25);
}

TEST(PassTurnBordersCheck, ArmiesMarchToEveryFront)
{
    // Active duty 75,000 (level 3): the smallest countries leave nothing behind when few would stay.
    constexpr int small = 50;
    struct {
        const char *what;
        std::vector<int> enemies;
        Country as;
        LandForces front, home;
    } const cases[] = {
        {"two fifths stay",
         {neighbour},
         {.Troops = 70'000, .APCs = 1000, .Tanks = 100, .Robots = 101, .TechArmyUpkeep = 3},
         {42'000, 600, 0, 101, 0},
         {28'000, 400, 100, 0, 0}},
        {"all leave when too few would stay",
         {neighbour},
         {.Troops = 30'000, .APCs = 1000, .TechArmyUpkeep = 3},
         {30'000, 1000, 0, 0, 0},
         {}},
        {"two fronts share",
         {neighbour, second},
         {.Troops = 60'000, .APCs = 1000, .Robots = 200, .TechArmyUpkeep = 3},
         {15'000, 250, 0, 100, 0},
         {30'000, 500, 0, 0, 0}},
        {"a hundred are too few to send",
         {neighbour},
         {.Troops = 100, .APCs = 100, .TechArmyUpkeep = 3},
         {},
         {100, 100, 0, 0, 0}},
    };
    ASSERT_LE(CountryData(small).cells[cell::Troops], 75'000);
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        BorderWorld world(c.as, small);
        for (const int enemy : c.enemies) {
            world.disarm(enemy);
            world.relate(small, enemy, 1);
        }
        const Country after = world.month(small);
        for (const int enemy : c.enemies)
            EXPECT_EQ(world.front(enemy, small), c.front);
        EXPECT_EQ(landForces(after), c.home);
    }
}

TEST(PassTurnBordersCheck, AStrongCountryLandsOverseas)
{
    const struct {
        const char *what;
        int level, human;
        i64 enemyTroops, landed;
    } cases[] = {
        {"half as strong is weak enough", 3, 0, 500'000, 30'000},
        {"but no more", 3, 0, 500'001, 0},
        {"ships are needed", 2, 0, 0, 0},
        {"humans decide for themselves", 3, ours, 0, 0},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        BorderWorld world({.Troops = 1'000'000, .TechArmyUpkeep = 40, .TechSeaInvasionOption = c.level});
        world.disarm(overseas);
        world.country(overseas, [&](Country &enemy) { enemy.Troops = c.enemyTroops; });
        world.relate(ours, overseas, 1);
        world.play(c.human);
        const SeededDraws draws(1);
        world.month();
        EXPECT_EQ(world.front(overseas).Troops, c.landed);
        EXPECT_EQ(world.h.db.getInvadeData(ours)->InvadeData[overseas], c.landed > 0);
    }
}

TEST(PassTurnBordersCheck, AfterTheWarEverybodyComesHome)
{
    BorderWorld world({.Troops = 10, .Tanks = 1});
    const Cells<int> &row = world.h.db.getBorderDataByPlayerID(ours)->BorderData;
    BorderRow borders(row);
    borders.Troops[neighbour] = 5, borders.Tanks[neighbour] = 3;
    borders.Troops[overseas] = 7; // an army that landed there, in a country that another one has conquered since
    world.h.updateBordersDataAfterWar(ours, borders);
    world.relate(ours, overseas, 1000 + second);
    world.h.db.getInvadeData(ours)->InvadeData.set(overseas, 1);

    const Country after = world.month();
    EXPECT_EQ(after.Troops, 22);
    EXPECT_EQ(after.Tanks, 4);
    EXPECT_EQ(world.front(neighbour), LandForces());
    EXPECT_EQ(world.front(overseas), LandForces());
    EXPECT_EQ(world.h.db.getInvadeData(ours)->InvadeData[overseas], 0);
    EXPECT_EQ(world.h.db.getWarNews().size(), 2u);
}

TEST(PassTurnBordersCheck, AnInvasionIsOverBeforeAnybodyHasLanded)
{
    BorderWorld world({.Reserves = 5000, .Troops = 10});
    world.h.db.getInvadeData(ours)->InvadeData.set(overseas, 1);
    EXPECT_EQ(world.month().Reserves, 5000) << "there is peace";
    EXPECT_EQ(world.h.db.getInvadeData(ours)->InvadeData[overseas], 0);
}

TEST(PassTurnBordersCheck, ReservesAreCalledUpByNeed)
{
    constexpr int big = 9; // active duty far above what these cases have
    const i64 duty = CountryData(big).cells[cell::Troops];
    const struct {
        const char *what;
        i64 troops;
        int reserves;
        i64 enemies;
        i64 leftInReserve;
    } cases[] = {
        {"a weak enemy: up to the active duty", duty - 1000, 5000, 0, 4000},
        {"an enemy as strong as both: all", duty - 1000, 5000, duty + 4000, 0},
        {"a small army: all", 50'000, 5000, 0, 0},
    };
    ASSERT_GT(duty, 60'000);
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        BorderWorld world({.Reserves = c.reserves, .Troops = c.troops}, big);
        world.disarm(neighbour);
        world.country(neighbour, [&](Country &enemy) { enemy.Troops = c.enemies; });
        world.relate(big, neighbour, 1);
        EXPECT_EQ(world.month(big).Reserves, c.leftInReserve);
    }
}

} // namespace

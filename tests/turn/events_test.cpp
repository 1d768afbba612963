#include "turn/events.h"

#include "support/scripted_random.h"
#include "support/world.h"

namespace {

Country countryWith(int Country::*force, int amount)
{
    Country country;
    country.*force = amount;
    return country;
}

} // namespace

TEST(Events, RebelsDestroyPartOfAForce)
{
    const struct {
        i64 rebels;
        int Country::*force;
        int before;
        std::vector<double> draws; // the force, then how much
        Event event;
    } cases[] = {
        {100'000, &Country::Jets, 40, {6}, {}},
        {100'000, &Country::Jets, 51, {6, 11}, {1068, 11}},
        {100'000, &Country::Jets, 51, {6, 12, 5}, {1068, 5}},
        {100'000, &Country::Ships, 11, {8, 1000, 6}, {1070, 6}},
        {100'000, &Country::APCs, 100, {2}, {}},
        {100'000, &Country::APCs, 150, {2, 2000, 100}, {1064, 100}},
        {100'000, &Country::APCs, 150, {2, 151, 150}, {1064, 150}},
        {100'000, &Country::APCs, 300, {2, 300, 300}, {1064, 300}},
        {100'000, &Country::AntiAir, 199, {5, 200, 75}, {1067, 75}},
        {100'000, &Country::AntiBallisticMissiles, 101, {11, 99}, {1073, 99}},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << c.before << " units, choice " << c.draws[0]);
        Country country = countryWith(c.force, c.before);
        country.Rebels = c.rebels;
        const ScriptedRandom draws(c.draws);
        EXPECT_EQ(getRandomRebelsAction(country), c.event);
        EXPECT_EQ(country.*c.force, c.before - c.event.amount);
    }
}

TEST(Events, RebelsMayKillAWholeSmallArmy)
{
    Country country{.Rebels = 1'000'000, .Troops = 500};
    const ScriptedRandom draws{1, 20'000, 501};
    EXPECT_EQ(getRandomRebelsAction(country), (Event{1063, 500}));
    EXPECT_EQ(country.Troops, 0);
}

TEST(Events, ChanceGivesAndTakes)
{
    const struct {
        int Country::*what;
        int before;
        std::vector<double> draws; // whether, the kind, the amounts
        Event event;
        int after;
    } cases[] = {
        {&Country::Money, 5000, {49}, {}, 5000},
        {&Country::Money, 9999, {50, 15, 297}, {1001, 297}, 10296},
        {&Country::Money, 10000, {50, 15}, {}, 10000},
        {&Country::Money, 3, {50, 16}, {}, 3},
        {&Country::Money, 50, {50, 30, 3}, {1002, 3}, 47},
        {&Country::Money, 199, {50, 45, 5}, {1003, 5}, 204},
        {&Country::Money, 5, {50, 46}, {}, 5},
        {&Country::Money, 200, {50, 55, 10}, {1004, 10}, 190},
        {&Country::Tanks, 1, {50, 91, 80, 7, 3, 20}, {1042, 80}, 81},
        {&Country::Tanks, 0, {50, 91, 80, 7, 3, 20}, {}, 0},
        {&Country::Submarines, 5, {50, 95, 80, 7, 3, 71}, {1048, 3}, 8},
        {&Country::AntiBallisticMissiles, 5, {50, 95, 80, 7, 3, 100}, {1050, 7}, 12},
        {&Country::APCs, 100, {50, 96, 100, 25, 10, 3, 10}, {}, 100},
        {&Country::APCs, 101, {50, 96, 100, 25, 10, 3, 10}, {1051, 100}, 1},
        {&Country::AntiAir, 26, {50, 100, 100, 25, 10, 3, 31}, {1054, 25}, 1},
        {&Country::Jets, 11, {50, 100, 100, 25, 10, 3, 41}, {1055, 10}, 1},
        {&Country::Ships, 4, {50, 100, 100, 25, 10, 3, 61}, {1057, 3}, 1},
        {&Country::BallisticMissiles, 25, {50, 100, 100, 25, 10, 3, 90}, {}, 25},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << c.before << " with news " << c.event.news << ", after " << c.after);
        Country country = countryWith(c.what, c.before);
        const ScriptedRandom draws(c.draws);
        EXPECT_EQ(getRandomEventAction(country), c.event);
        EXPECT_EQ(country.*c.what, c.after);
    }
}

TEST(Events, SoldiersComeAndGo)
{
    const struct {
        i64 troops;
        std::vector<double> draws;
        Event event;
        i64 troopsAfter, civilians;
    } cases[] = {
        {500'000, {50, 56, 10'000}, {1008, 10'000}, 510'000, 0},
        {500'001, {50, 70}, {}, 500'001, 0},
        {10'000, {50, 71}, {}, 10'000, 0},
        {100'000, {50, 80, 100}, {1009, 100}, 99'900, 100},
        {100'001, {50, 80, 1000, 900}, {1009, 900}, 99'101, 900},
        {50, {50, 81}, {}, 50, 0},
        {51, {50, 90, 50, 50}, {1010, 50}, 1, 0},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << c.troops << " troops, kind " << c.draws[1]);
        Country country{.Troops = c.troops};
        const ScriptedRandom draws(c.draws);
        EXPECT_EQ(getRandomEventAction(country), c.event);
        EXPECT_EQ(country.Troops, c.troopsAfter);
        EXPECT_EQ(country.Civilians, c.civilians);
    }
}

namespace {

struct MissionTest : testing::Test, TestWorld {
    Country X;

    MissionTest() { addAll(); }

    Event settle(int mission, int progress, const std::vector<double> &script)
    {
        X = countryOf(h, 3);
        TblWorldMissions &missions = *h.db.getWorldMissionsByID(3);
        missions.missionSelected = mission;
        if (mission <= missions.missionCompleted.count)
            missions.missionCompleted[mission] = progress;
        const ScriptedRandom draws(script);
        return getMissionResults(h, X);
    }
};

} // namespace

TEST_F(MissionTest, AMissionIsSettledOnceAndItsProgressCounts)
{
    EXPECT_EQ(settle(worldMission::treasureFleet, 1, {2}), (Event{100'009, 0}));
    EXPECT_EQ(h.db.getWorldMissionsByID(3)->missionStatus[worldMission::treasureFleet], 0);
    const int before = countryOf(h, 3).Money;
    EXPECT_EQ(settle(worldMission::treasureFleet, 400, {400, 50'000}), (Event{200'009, 50'000}));
    EXPECT_EQ(X.Money, before + 50'000);
    const TblWorldMissions &stored = *h.db.getWorldMissionsByID(3);
    EXPECT_EQ(stored.missionStatus[worldMission::treasureFleet], 1);
    EXPECT_EQ(stored.missionSelected, 0);
    EXPECT_EQ(stored.missionCompleted[worldMission::treasureFleet], 400);
}

TEST_F(MissionTest, MissionsRewardTheirCountry)
{
    country(3, [](Country &c) {
        c.TechScience = 85;
        c.TechEducation = 999;
        c.TechRobots = 10;
        c.Civilians = 1000;
        c.Troops = 10;
        c.Robots = 5;
    });
    settle(8, 5000, {5000});
    EXPECT_EQ(X.TechScience, 90);
    EXPECT_EQ(X.TechEducation, 1009);
    EXPECT_EQ(X.TechRobots, 20);
    settle(12, 1, {1});
    EXPECT_EQ(X.TechRobots, 90);
    EXPECT_EQ(X.TechRobotics, 25);
    EXPECT_EQ(X.Robots, 100'005);
    settle(4, 1, {1});
    EXPECT_EQ(X.Civilians, 100'001'000);
    EXPECT_EQ(X.Troops, 10'000'010);
    EXPECT_EQ(relation(9, 3), 10) << "everybody is a friend";
}

TEST_F(MissionTest, AnUnknownMissionFails)
{
    EXPECT_EQ(settle(13, 0, {}), (Event{100'013, 0}));
    EXPECT_EQ(missionsOf(h, 3).missionSelected, 0);
}

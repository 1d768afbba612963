#include "rules/world_missions.h"
#include "state/messages.h"
#include "state/rows.h"
#include "support/scripted_random.h"
#include "support/world.h"
#include "turn/events.h"

namespace {

constexpr int explorer = 43, treasureFleet = worldMission::treasureFleet;

struct WorldMissionTest : testing::Test, TestWorld {
    WorldMissionTest()
    {
        addAll();
        change(h, explorer, [](Country &c) { c.Money = 100, c.TechScience = 40; });
    }
    int progress() { return missionsOf(h, explorer).missionCompleted[treasureFleet]; }
};

} // namespace

TEST_F(WorldMissionTest, AFailedMissionGoesOnWhereItStopped)
{
    const WorldMissionOrder order{explorer, treasureFleet};
    ASSERT_EQ(whyNot(h, order), message::none);
    carryOut(h, order);
    EXPECT_EQ(progress(), 41);
    EXPECT_EQ(countryOf(h, explorer).Money, 90);
    EXPECT_EQ(whyNot(h, {explorer, 8}), message::missionUnderWay);

    Country X = countryOf(h, explorer);
    {
        const ScriptedRandom draws{42};
        EXPECT_EQ(getMissionResults(h, X).news, 100'000 + treasureFleet);
    }
    ASSERT_EQ(whyNot(h, order), message::none);
    carryOut(h, order);
    EXPECT_EQ(progress(), 81);
}

TEST_F(WorldMissionTest, AMissionTakesMoneyAndPeople)
{
    change(h, explorer, [](Country &c) { c.Money = 50, c.Civilians = c.Troops = 1000; });
    const WorldMissionOrder order{explorer, 2};
    ASSERT_EQ(whyNot(h, order), message::none);
    for (const auto people : {&Country::Civilians, &Country::Troops}) {
        change(h, explorer, [=](Country &c) { --(c.*people); });
        EXPECT_EQ(whyNot(h, order), message::missionTooDear);
        change(h, explorer, [=](Country &c) { ++(c.*people); });
    }
    carryOut(h, order);
    const Country after = countryOf(h, explorer);
    EXPECT_EQ(after.Money + after.Civilians + after.Troops, 0);
    EXPECT_EQ(whyNot(h, order), message::missionTooDear) << "though another one runs";
}

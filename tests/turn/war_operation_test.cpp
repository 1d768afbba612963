#include "turn/war_operation.h"
#include "support/scripted_random.h"
#include "support/seeded_draws.h"
#include "support/world.h"

namespace {

constexpr int attacker = 3, target = 7, third = 20;

struct Operation : TestWorld {
    explicit Operation(int mission, int against = target)
    {
        addAll();
        h.CheckActivePlayer.fill(1);
        h.selectedMission = mission;
        h.targetCountry = against;
    }
    void send()
    {
        h.getPlayingCountryDataX(attacker);
        h.getPlayerRelationDataX(attacker);
        WarOperationSent(h);
    }
};

TEST(WarOperationSent, CommandosSetTwoOthersAtWar)
{
    Operation world(123);
    world.country(attacker, [](Country &c) { c.Troops = 100, c.TechTroops = 1; });
    world.country(target, [](Country &c) { c.Troops = c.Ships = 0; });
    world.relate(target, third, 3);
    ScriptedRandom draws{1, 5 * third};
    world.send();
    EXPECT_EQ(world.relation(target, third), 1);
    EXPECT_EQ(world.relation(third, target), 1);
    ASSERT_EQ(world.h.db.getWarNews().size(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarWin, 1);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarBattleData[33], third);
    EXPECT_EQ(world.h.db.checkRelationsNews(target, third), 1);
}

TEST(WarOperationSent, CommandosWithNobodyToBlameFail)
{
    Operation world(123);
    world.country(attacker, [](Country &c) { c.Troops = 100, c.TechTroops = 1; });
    world.country(target, [](Country &c) { c.Troops = c.Ships = 0; });
    ScriptedRandom draws{1, 900};
    world.send();
    ASSERT_EQ(world.h.db.getWarNews().size(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarWin, 0);
}

TEST(WarOperationSent, AWipedOutCountryStaysLostInTheNextOperation)
{
    Operation world(130);
    world.country(attacker, [](Country &c) { c.Money = 5000; });
    world.country(target, [](Country &c) { c.Civilians = 50, c.Money = 0; });
    {
        ScriptedRandom draws{100};
        world.send();
    }
    EXPECT_EQ(world.relation(attacker, target), 10002);
    EXPECT_EQ(world.relation(target, target), 10002);
    EXPECT_EQ(world.h.CheckActivePlayer[target], 0);

    world.h.targetCountry = third;
    world.country(third, [](Country &c) { c.Money = 0; });
    ScriptedRandom draws{100};
    WarOperationSent(world.h);
    EXPECT_EQ(world.relation(attacker, target), 10002);
}

TEST(WarOperationSent, RebelsAreFoughtAtHome)
{
    Operation world(120, attacker);
    world.country(attacker, [](Country &c) { c.Troops = 1000, c.TechTroops = 1, c.Rebels = 0; });
    const SeededDraws draws(1);
    world.send();
    ASSERT_EQ(world.h.db.getWarNews().size(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].TargetWPlayerID, attacker);
    EXPECT_EQ(world.relation(attacker, attacker), 100);
}

TEST(WarOperationSent, NothingHappensWithoutATarget)
{
    for (const int against : {0, attacker}) {
        Operation world(113, against);
        ScriptedRandom draws{};
        world.send();
        EXPECT_TRUE(world.h.db.getWarNews().empty());
    }
}

} // namespace

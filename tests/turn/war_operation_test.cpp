#include "rules/diplomacy.h"
#include "support/scripted_random.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/war_operation.h"

namespace {

constexpr int attacker = 3, target = 7, third = 20;

struct Operation : TestWorld {
    Operation()
    {
        addAll();
        h.CheckActivePlayer.fill(1);
    }
    void send(int operation, int against = target) { WarOperationSent(h, attacker, operation, against); }
};

TEST(WarOperationSent, CommandosSetTwoOthersAtWar)
{
    Operation world;
    world.country(attacker, [](Country &c) { c.Troops = 100, c.TechTroops = 1; });
    world.country(target, [](Country &c) { c.Troops = c.Ships = 0; });
    world.relate(target, third, 3);
    ScriptedRandom draws{1, 5 * third};
    world.send(operation::falseFlagRaid);
    EXPECT_EQ(world.relation(target, third), 1);
    EXPECT_EQ(world.relation(third, target), 1);
    ASSERT_EQ(world.h.db.getWarNews().size(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarWin, 1);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarBattleData[33], third);
    EXPECT_EQ(world.h.db.checkRelationsNews(target, third), 1);
}

TEST(WarOperationSent, NoHumanDeclaresTheWarThatCommandosHaveBegun)
{
    for (const int human : {0, target}) {
        Operation world;
        world.h.typeOfGamePlaying = gameKind::hotSeat;
        world.h.countrySelect[1] = third;
        world.h.countrySelect[2] = human;
        world.country(attacker, [](Country &c) { c.Troops = 100, c.TechTroops = 1; });
        world.country(target, [](Country &c) { c.Troops = c.Ships = 0; });
        world.relate(target, third, 3);
        ScriptedRandom draws{1, 5 * third};
        world.send(operation::falseFlagRaid);
        EXPECT_EQ(world.h.db.getRelationsNews().at(0).RelationsData[0], human ? begunByNobody : 0);
    }
}

TEST(WarOperationSent, CommandosWithNobodyToBlameFail)
{
    Operation world;
    world.country(attacker, [](Country &c) { c.Troops = 100, c.TechTroops = 1; });
    world.country(target, [](Country &c) { c.Troops = c.Ships = 0; });
    ScriptedRandom draws{1, 900};
    world.send(operation::falseFlagRaid);
    ASSERT_EQ(world.h.db.getWarNews().size(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarWin, 0);
}

TEST(WarOperationSent, OnlyHumansReadOfEveryAttackOfAMonth)
{
    for (const int human : {target, third}) {
        Operation world;
        world.country(attacker, [](Country &c) { c.Money = 5000; });
        world.play(human);
        const SeededDraws draws(1);
        for (int attacks = 0; attacks < 2; ++attacks)
            world.send(operation::hurricane);
        EXPECT_EQ(world.h.db.getWarNews().size(), human == target ? 2u : 1u);
    }
}

TEST(WarOperationSent, EverybodyReadsOfTheStrikeThatEndsACountry)
{
    Operation world;
    world.country(attacker, [](Country &c) { c.Money = 5000; });
    world.country(target, [](Country &c) { c.Civilians = 10'000'000; });
    const SeededDraws draws(1);
    world.send(operation::hurricane);
    world.country(target, [](Country &c) { c.Civilians = 50; });
    world.send(operation::hurricane);
    ASSERT_EQ(world.relation(target, target), 10002);
    EXPECT_EQ(world.h.db.getWarNews().size(), 2u);
}

TEST(WarOperationSent, AWipedOutCountryStaysLostInTheNextOperation)
{
    Operation world;
    world.country(attacker, [](Country &c) { c.Money = 5000; });
    world.country(target, [](Country &c) { c.Civilians = 50, c.Money = 0; });
    {
        ScriptedRandom draws{100};
        world.send(operation::hurricane);
    }
    EXPECT_EQ(world.relation(attacker, target), 10002);
    EXPECT_EQ(world.relation(target, target), 10002);
    EXPECT_EQ(world.h.CheckActivePlayer[target], 0);

    world.country(third, [](Country &c) { c.Money = 0; });
    ScriptedRandom draws{100};
    world.send(operation::hurricane, third);
    EXPECT_EQ(world.relation(attacker, target), 10002);
}

TEST(WarOperationSent, RebelsAreFoughtAtHome)
{
    Operation world;
    world.country(attacker, [](Country &c) { c.Troops = 1000, c.TechTroops = 1, c.Rebels = 0; });
    const SeededDraws draws(1);
    world.send(operation::attackRebels, attacker);
    ASSERT_EQ(world.h.db.getWarNews().size(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].TargetWPlayerID, attacker);
    EXPECT_EQ(world.relation(attacker, attacker), 100);
}

} // namespace

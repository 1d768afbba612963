#include "rules/operations.h"
#include "rules/planned_draws.h"
#include "rules/war.h"
#include "rules/war_orders.h"
#include "support/world.h"

struct OperationCase {
    const char *what;
    Attack attack;
    Country X, Y;
    std::vector<Draw> draws;
    int won, chanceForWar, declared, score;
};

// clang-format off
static const OperationCase operationCases[] = {
    {"a border movement changes nothing", {101}, {.Score = 50}, {}, {}, 0, 0, 0, 50},
    {"missiles that are all stopped cost 100 points", {5, false, 9}, {.Score = 101}, {.AntiBallisticMissiles = 10},
     {{61, 100}}, 0, 60, 0, 1},
    {"but no more than there are", {5, false, 9}, {.Score = 100}, {.AntiBallisticMissiles = 10}, {{60, 100}}, 0, 60, 1,
     0},
    {"250 dead civilians give 2 points", {5, false, 10}, {.Score = 7}, {.Civilians = 900}, {{25, 100}, {99, 100}}, 1, 99,
     1, 9},
    {"a deep-sea attack never leads to war", {111}, {.Score = 30}, {}, {{1, 101}}, 0, 1, 0, 5},
    {"a won commando attack neither", {123}, {.Troops = 100, .TechTroops = 1}, {}, {{1, 101}}, 1, 1, 0, 90},
    {"a lost one may", {123}, {}, {}, {{1, 101}, {25, 100}}, 0, 25, 1, 0},
    {"a storm at sea always does", {122}, {.Score = 300}, {}, {{1, 101}, {100, 100}}, 0, 100, 1, 25},
    {"drones score whatever they hit", {140}, {}, {}, {{1, 101}, {8, 100}}, 0, 7, 0, 75},
    {"a hurricane takes people and money", {130}, {}, {.Money = 1000, .Civilians = 50},
     {{250'000, 250'000, 100}, {1000, 1000}}, 1, 0, 0, 250},
    {"and no money where there is none", {130}, {}, {.Money = -5}, {{100, 250'000, 100}}, 1, 0, 0, 250},
};
// clang-format on

TEST(WarOP, WarAndScoreFollowFromTheBattle)
{
    for (const OperationCase &operation : operationCases) {
        SCOPED_TRACE(operation.what);
        PlannedDraws draws(operation.draws);
        const WarResult result = WarOP(operation.X, operation.Y, operation.attack);
        EXPECT_EQ(result.war.WarWin, operation.won);
        EXPECT_EQ(result.war.ChanceForWar, operation.chanceForWar);
        EXPECT_EQ(result.war.WarStatus, operation.declared);
        EXPECT_EQ(result.X.Score, operation.score);
    }
}

TEST(WarOP, AHurricaneCostsMoneyAndKillsNobodyTwice)
{
    PlannedDraws draws({{250'000, 250'000, 100}, {400, 1000}});
    const WarResult result = WarOP({.Money = 100, .RelationsWithUSA = 5}, {.Money = 1000, .Civilians = 50}, {130});
    EXPECT_EQ(result.X.Money, -400);
    EXPECT_EQ(result.X.RelationsWithUSA, 5);
    EXPECT_EQ(result.Y.Money, 600);
    EXPECT_EQ(result.Y.Civilians, 0);
    EXPECT_EQ(result.war.lostY.Civilians, 50);
    EXPECT_EQ(result.war.lostY.Money, 400);
}

TEST(WarOP, JetsWithoutAPlaceOnACarrierStayAtHome)
{
    struct {
        int operation, carriers, sent;
    } const cases[] = {{112, 3, 6}, {104, 3, 10}, {104, 0, 0}, {112, 0, 0}};
    for (const auto &[operation, carriers, sent] : cases) {
        // Far stronger anti-air and jets: of the jets sent, half and one more may fall, or a third and one more.
        const Country X{.Jets = 10, .AircraftCarriers = carriers, .TechJets = 1, .TechAircraftCarriers = 2};
        const Country Y{.AntiAir = 9, .Jets = 9, .TechAntiAir = 90, .TechJets = 90};
        const i64 fallen = operation == 112 ? sent / 3 + 1 : sent / 2 + 1;
        std::vector<Draw> plan;
        if (operation == 112)
            plan = {{fallen, fallen}, {101, 101}, {100, 100}};
        else
            plan = {{101, 101}, {fallen, fallen}, {1, sent - fallen + 1}, {100, 100}};
        if (sent == 0)
            plan = {{101, 101}, {100, 100}};
        PlannedDraws draws(plan);
        EXPECT_EQ(WarOP(X, Y, {operation, true}).X.Jets, sent ? 10 - fallen : 10) << operation;
    }
}

TEST(WarOP, OutsidePowersResentDeadCiviliansAndAttacksOnRebels)
{
    const Country X{.RelationsWithUSA = 1,
                    .RelationsWithFrance = 2,
                    .RelationsWithGermany = 3,
                    .RelationsWithUnitedKingdom = 10,
                    .RelationsWithItaly = 1};
    const auto relations = [](const Country &country) {
        return std::array{country.RelationsWithUSA, country.RelationsWithFrance, country.RelationsWithGermany,
                          country.RelationsWithUnitedKingdom, country.RelationsWithItaly};
    };
    {
        PlannedDraws draws({{10'001, 50'000}, {100, 100}});
        EXPECT_EQ(relations(WarOP(X, {.Civilians = 20'000}, {7, false, 1}).X), (std::array{1, 1, 1, 8, 1}));
    }
    const std::vector<Draw> rebels{{1, 16}, {101, 101}, {1, 100'001}};
    struct {
        std::vector<Draw> rolls;
        std::array<int, 5> relations;
        int power;
    } const cases[] = {
        {{{6, 100}}, {1, 2, 3, 10, 1}, 0},
        {{{5, 100}, {21, 100}}, {1, 1, 3, 10, 1}, 2},
        {{{5, 100}, {80, 100}}, {1, 2, 3, 9, 1}, 4},
        {{{5, 100}, {20, 100}}, {1, 1, 2, 9, 1}, 5},
    };
    for (const auto &offence : cases) {
        std::vector<Draw> plan = rebels;
        plan.insert(plan.end(), offence.rolls.begin(), offence.rolls.end());
        PlannedDraws draws(plan);
        const WarResult result = WarOP(X, X, {120});
        EXPECT_EQ(relations(result.X), offence.relations);
        EXPECT_EQ(result.war.SuperPowerSelect, offence.power);
    }
}

TEST(Attack, TellsOfADeclaredWarOnce)
{
    TestWorld world;
    world.addAll();
    Vantor_Handler &h = world.h;
    const auto sink = [](Country &c) { c.Ships = c.Submarines = c.AircraftCarriers = 0; };
    world.country(3, sink);
    world.country(7, sink);
    const auto declares = [&] {
        PlannedDraws draws({{101, 101}, {1, 100}});
        return attack(h, {3, 7, operation::blockade}).WarStatus == 1;
    };
    EXPECT_TRUE(declares());
    EXPECT_EQ(world.relation(3, 7), level::war);
    EXPECT_EQ(world.relation(7, 3), level::war);
    EXPECT_EQ(world.relation(7, 4), level::neutral);
    EXPECT_FALSE(declares()) << "an enemy has no war left to declare";
}

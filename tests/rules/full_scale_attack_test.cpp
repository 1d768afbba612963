#include "rules/full_scale_attack.h"
#include "rules/planned_draws.h"
#include "state/names.h"

/// The winner of each battle without losses: eleven draws, less those that a test plans itself.
static std::vector<Draw> winners(std::size_t count, std::vector<Draw> rest)
{
    rest.insert(rest.begin(), count, {100, 101});
    return rest;
}

struct LandWar {
    const char *what;
    Country X, Y;
    std::vector<Draw> draws; ///< on land, and for prisoners
    int won, level;
    bool seaInvasion = false;
};

// clang-format off
static const LandWar landWars[] = {
    {"nobody is left but some reserves", {.Troops = 5000, .TechTroops = 10}, {.Reserves = 50'000},
     {{1, 6}, {1, 101}}, 1, 10},
    {"too many reserves are left", {.Troops = 5000, .TechTroops = 10}, {.Reserves = 150'000}, {{1, 6}, {1, 101}}, 1,
     0},
    {"7,000 more soldiers lost than the winner", {.Troops = 60'000, .TechTroops = 10},
     {.Troops = 28'000, .TechTroops = 10}, {{1000, 5001}, {8000, 9334}, {60, 101}, {31, 100}, {31, 100}}, 1, 3},
    {"a winner that lost more", {.Troops = 60'000, .TechTroops = 10}, {.Troops = 28'000, .TechTroops = 10},
     {{80, 5001}, {70, 9334}, {60, 101}}, 1, 1},
    {"a beaten attacker without reserves is taken", {.Reserves = 50'000, .Troops = 6000, .TechTroops = 1},
     {.Troops = 6000, .TechTroops = 1}, {{100, 1501}, {1, 1201}, {36, 101}}, 0, 10},
    {"but not from over the sea", {.Reserves = 50'000, .Troops = 6000, .TechTroops = 1},
     {.Troops = 6000, .TechTroops = 1}, {{100, 1501}, {1, 1201}, {36, 101}}, 0, 0, true},
    {"a beaten attacker with many troops", {.Troops = 60'000, .TechTroops = 1}, {.Troops = 60'000, .TechTroops = 1},
     {{15'001, 15'001}, {1, 12'001}, {36, 101}, {31, 100}}, 0, 4},
    {"tanks without a soldier conquer nobody", {.Tanks = 100, .TechTanks = 10}, {.Troops = 20'000},
     {{1, 20'001}, {2, 101}, {1, 101}}, 1, 0},
};
// clang-format on

TEST(FullScaleAttack, LevelTellsHowDecisiveItWas)
{
    for (const LandWar &war : landWars) {
        SCOPED_TRACE(war.what);
        PlannedDraws draws(winners(10, war.draws));
        const WarResult result = FullScaleAttack({war.X}, {war.Y}, war.seaInvasion);
        EXPECT_EQ(result.war.WarWin, war.won);
        EXPECT_EQ(result.war.LevelWinning, war.level);
    }
}

TEST(FullScaleAttack, SomeOfTheLostSoldiersAreCaptured)
{
    PlannedDraws draws(winners(10, {{1000, 5001}, {8000, 9334}, {60, 101}, {30, 100}, {31, 100}}));
    const WarReport war =
        FullScaleAttack({{.Troops = 60'000, .TechTroops = 10}}, {{.Troops = 28'000, .TechTroops = 10}}, false).war;
    EXPECT_EQ(war.TroopsCapturedX, 50);
    EXPECT_EQ(war.lostX.Troops, 950);
    EXPECT_EQ(war.TroopsCapturedY, 0);
    EXPECT_EQ(war.lostY.Troops, 8000);
}

TEST(FullScaleAttack, OverTheSeaComeOnlyJetsThatCarriersHold)
{
    const Country X{.AntiAir = 5,
                    .Jets = 100,
                    .Helicopters = 7,
                    .AircraftCarriers = 2,
                    .TechAntiAir = 9,
                    .TechJets = 1,
                    .TechHelicopters = 9,
                    .TechAircraftCarriers = 3};
    const Country Y{.APCs = 9, .AntiAir = 1, .Jets = 1, .TechAntiAir = 1, .TechJets = 1};
    // 60 jets meet the gun; neither the anti-air nor the helicopters that stay at home cause a draw.
    std::vector<Draw> plan{{101, 101}, {3, 3}, {1, 58}};
    std::ranges::copy(winners(9, {{1, 10}, {100, 101}}), std::back_inserter(plan));
    PlannedDraws draws(plan);
    const WarResult result = FullScaleAttack({X}, {Y}, true);
    EXPECT_EQ(result.X.Jets, 97);
    EXPECT_EQ(result.X.AntiAir, 5);
    EXPECT_EQ(result.X.Helicopters, 7);
    EXPECT_EQ(result.war.lostX.Jets, 3);
}

TEST(FullScaleAttack, TheGeneralOfTheDefenderLeadsItsCounterAttacks)
{
    // General 14 adds 10 percent to the strength 100 of the defender's jets: up to 8 x 110 + 1 soldiers fall.
    std::vector<Draw> plan = winners(2, {{1, 881}});
    std::ranges::copy(winners(8, {{1, 1000}, {100, 101}}), std::back_inserter(plan));
    PlannedDraws draws(plan);
    const WarResult result = FullScaleAttack({{.Troops = 1000}}, {{.Jets = 10, .TechJets = 10, .Generals = 14}}, false);
    EXPECT_EQ(result.X.Troops, 998);
}

TEST(FullScaleAttack, WhoIsLeftWithoutAFleetIsBlockaded)
{
    constexpr bool coast = true, inland = false;
    const struct {
        bool coastX;
        int ships;
        bool coastY;
        int shipsY, blockadeX, blockadeY;
    } cases[] = {{coast, 0, coast, 0, 0, 0}, {coast, 1, coast, 0, 0, 1},  {coast, 0, coast, 1, 1, 0},
                 {coast, 1, coast, 1, 0, 0}, {coast, 1, inland, 0, 0, 0}, {inland, 0, coast, 1, 0, 0}};
    for (const auto &[coastX, ships, coastY, shipsY, blockadeX, blockadeY] : cases) {
        SCOPED_TRACE(testing::Message() << ships << " ships against " << shipsY);
        PlannedDraws draws(winners(11, {}));
        const Side X{.has = {.Ships = ships}, .hasCoast = coastX}, Y{.has = {.Ships = shipsY}, .hasCoast = coastY};
        const WarReport war = FullScaleAttack(X, Y, false).war;
        EXPECT_EQ(war.BlockadeX, blockadeX);
        EXPECT_EQ(war.BlockadeY, blockadeY);
    }
}

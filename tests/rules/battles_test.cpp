#include "rules/battles.h"
#include "rules/planned_draws.h"

template <int operation> static WarReport raid(Side &X, Side &Y) { return BombingRaid(X, Y, operation); }
template <int operation, int missiles> static WarReport launch(Side &X, Side &Y)
{
    return BallisticMissilesLaunch(X, Y, operation, missiles);
}

struct BattleCase {
    const char *what;
    WarReport (*fight)(Side &, Side &);
    Country X, Y;
    std::vector<Draw> draws;
    int won;
    Losses lostX{}, lostY{};
    int landY = 0;
};

// clang-format off
static const BattleCase battles[] = {
    // Strikes
    {"missiles that anti-ballistic missiles leave over kill civilians", launch<5, 100>, {.BallisticMissiles = 150},
     {.Civilians = 1'000'000, .AntiBallisticMissiles = 30}, {{50, 100}}, 1, {}, {.Civilians = 3500}},
    {"more anti-ballistic missiles than missiles stop all", launch<5, 100>, {},
     {.Civilians = 1'000'000, .AntiBallisticMissiles = 130}, {}, 0},
    {"lasers stop 10 to 25 percent", launch<10, 100>, {}, {.Troops = 5000, .TechEnergy = 2},
     {{25, 25, 10}, {2, 200}}, 1, {}, {.Troops = 150}},
    {"a nuclear warhead kills up to a million, but nobody twice", launch<9, 1>, {}, {.Civilians = 700'000},
     {{1'000'000, 1'000'000}}, 1, {}, {.Civilians = 700'000}},
    {"the less educated never succeed in a cyber attack", CyberAttackTechnologies, {.TechEducation = 20},
     {.TechEducation = 30, .TechTroops = 9}, {{1, 100}}, 0},
    {"a cyber attack takes up to 6 levels", CyberAttackTechnologies, {.TechEducation = 30},
     {.TechEducation = 30, .TechTanks = 9}, {{5, 100}, {3, 14}, {6, 6}}, 1, {}, {.Industry = 6}},
    {"a cyber attack leaves the first level alone", CyberAttackTechnologies, {.TechEducation = 30}, {.TechTanks = 1},
     {{5, 100}, {3, 14}}, 0},
    {"generals help the educated by whole hundreds", CyberAttackTechnologies, {.TechEducation = 100, .Generals = 13},
     {.TechEducation = 100}, {{15, 100}, {14, 14}}, 0},

    // From the air
    {"ten jets against one gun risk all, and lose one more at most", raid<103>, {.Jets = 10, .TechJets = 10},
     {.AntiAir = 1, .TechAntiAir = 10}, {{90, 101}, {4, 11}, {7, 7}}, 1, {.Jets = 4}, {.AntiAir = 1}},
    {"a raid on the army bounds troops by strength and vehicles by jets", raid<103>, {.Jets = 10, .TechJets = 10},
     {.Troops = 9000, .APCs = 50, .Tanks = 50}, {{100, 101}, {801, 801}, {21, 21}, {11, 11}}, 1, {},
     {.Troops = 801, .APCs = 21, .Tanks = 11}},
    {"a draw of 101 loses any battle", raid<103>, {.Jets = 10, .TechJets = 10}, {.Troops = 9000}, {{101, 101}}, 0},
    {"without banks the bombs hit industry", raid<104>, {.Jets = 10, .TechJets = 10}, {.TechIndustry = 5},
     {{1, 101}, {61, 101}, {2, 6}}, 1, {}, {.Industry = 2}},
    {"industry may fall to nothing", raid<104>, {.Jets = 10, .TechJets = 10}, {.TechIndustry = 2},
     {{1, 101}, {33, 101}, {3, 3}}, 1, {}, {.Industry = 2}},
    {"banks are destroyed at once", raid<104>, {.Jets = 10, .TechJets = 10}, {.TechIndustry = 5, .TechBanks = 7},
     {{1, 101}, {61, 101}}, 1, {}, {.Banks = 1}},
    {"ten jets kill at most 1,001 civilians", raid<105>, {.Jets = 10, .TechJets = 10}, {.Civilians = 5000},
     {{1, 101}, {1001, 1001}}, 1, {}, {.Civilians = 1001}},
    {"the first warhead programme is destroyed", raid<106>, {.Jets = 10, .TechJets = 10},
     {.TechBiologicalWarHead = 20, .TechChemicalWarHead = 30}, {{1, 101}}, 1, {}, {.Biological = 1}},
    {"a raid that destroys nothing is lost", raid<106>, {.Jets = 10, .TechJets = 10}, {}, {{1, 101}}, 0},
    {"as many jets as can be counted meet guns without technology", raid<103>, {.Jets = INT_MAX, .TechJets = 1},
     {.AntiAir = 5}, {{1, 101}, {3, INT_MAX}}, 1, {}, {.AntiAir = 3}},
    {"anti-air of a large country counts for less", raid<105>, {.Jets = 10, .TechJets = 10},
     {.Civilians = 5000, .AntiAir = 10, .TechAntiAir = 30}, {{50, 101}, {1, 1001}, {1, 11}, {1, 10}}, 1, {.Jets = 1},
     {.Civilians = 1, .AntiAir = 1}, 10'000'000},
    {"the general of the target strengthens anti-air", raid<105>, {.Jets = 21, .TechJets = 10},
     {.Civilians = 5000, .AntiAir = 20, .TechAntiAir = 10, .Generals = 7}, {{41, 101}, {1, 6}, {1, 21}}, 0,
     {.Jets = 1}, {.AntiAir = 1}},
    {"drones kill by strength", SwarmOfAttackDrones, {.UAVs = 12, .TechUAVs = 10},
     {.Troops = 5000, .APCs = 5, .AntiAir = 3, .TechAntiAir = 1}, {{90, 101}, {241, 241}, {13, 13}, {2, 13}}, 1,
     {.UAVs = 2}, {.Troops = 241, .APCs = 5}},
    {"no more helicopters fall than there are guns, and one", SeekAndDestroy,
     {.Helicopters = 10, .TechHelicopters = 10},
     {.APCs = 9, .Tanks = 9, .Robots = 9, .AntiAir = 3, .Artillery = 9, .TechAntiAir = 10},
     {{90, 101}, {4, 4}, {1, 13}, {2, 13}, {3, 7}, {4, 7}}, 1, {.Helicopters = 4},
     {.APCs = 1, .Tanks = 2, .Robots = 4, .Artillery = 3}},
    {"a single helicopter at risk returns", SeekAndDestroy, {.Helicopters = 5, .TechHelicopters = 10},
     {.APCs = 9, .AntiAir = 4, .TechAntiAir = 10}, {{50, 101}, {1, 11}}, 1, {}, {.APCs = 1}},
    {"jets that find no missiles have lost", Blackjack, {.Jets = 10, .TechJets = 10}, {}, {{1, 101}}, 0},
    {"half of many missiles are destroyed", Blackjack, {.Jets = 100, .TechJets = 10},
     {.Jets = 20, .BallisticMissiles = 250, .TechJets = 10}, {{6, 6}, {6, 6}, {100, 101}}, 1, {.Jets = 6},
     {.Jets = 6, .BallisticMissiles = 100}},

    // On land
    {"artillery fires at reserves that are over three times the troops", ArtilleryBarrage,
     {.Artillery = 10, .TechArtillery = 10}, {.Reserves = 5000, .Troops = 1000}, {{6, 6}, {1, 101}}, 1, {},
     {.Troops = 6}},
    {"artillery kills no more than four times its strength", ArtilleryBarrage, {.Artillery = 1, .TechArtillery = 1},
     {.Troops = 1'000'000}, {{5, 5}, {100, 101}}, 1, {}, {.Troops = 5}},
    {"artillery of both sides is lost, the target's first", ArtilleryBarrage, {.Artillery = 60, .TechArtillery = 10},
     {.Troops = 1400, .Artillery = 50, .TechArtillery = 10}, {{101, 101}, {8, 8}, {9, 9}, {41, 101}}, 0,
     {.Artillery = 9}, {.Troops = 101, .Artillery = 8}},
    {"49 soldiers are too few for a deep-sea attack", DeepSea, {.Troops = 49, .TechTroops = 10}, {.Ships = 9},
     {{1, 101}}, 0},
    {"a deep-sea attack needs ships to sink", DeepSea, {.Troops = 50, .TechTroops = 10}, {}, {{1, 101}}, 0},
    {"a deep-sea attack sinks up to 4 ships", DeepSea, {.Troops = 5000, .TechTroops = 20},
     {.Troops = 5000, .Ships = 9, .TechTroops = 10}, {{21, 21}, {41, 41}, {75, 101}, {4, 4}}, 1, {.Troops = 21},
     {.Troops = 41, .Ships = 4}},
    {"50 soldiers are too few for a commando attack", CommandoAttack, {.Troops = 50, .TechTroops = 10}, {},
     {{1, 101}}, 0},
    {"51 are enough", CommandoAttack, {.Troops = 51, .TechTroops = 10}, {}, {{100, 101}}, 1},
    {"land forces may all be lost against nobody", LandPowerBattle, {.Troops = 1000, .TechTroops = 10}, {},
     {{1001, 1001}, {100, 101}}, 1, {.Troops = 1000}},
    {"in a land battle both sides lose each kind of unit", LandPowerBattle,
     {.Troops = 100, .Tanks = 100, .TechTroops = 10, .TechTanks = 10},
     {.Troops = 100, .Tanks = 90, .TechTroops = 10, .TechTanks = 10},
     {{21, 21}, {26, 26}, {1, 21}, {2, 23}, {41, 101}}, 0, {.Troops = 21, .Tanks = 1}, {.Troops = 26, .Tanks = 2}},
    {"a land power beyond 32 bits counts as 1,272 million", LandPowerBattle,
     {.Robots = 10'000'000, .TechRobots = 90}, {.Troops = 127'200'000, .TechTroops = 10},
     {{1, 25'440'001}, {1, 2'500'001}, {35, 101}}, 1, {.Robots = 1}, {.Troops = 1}},

    // At sea
    {"a strong fleet sinks ships and kills troops", NavalAttack, {.Ships = 100, .TechShips = 10},
     {.Troops = 1'000'000, .Ships = 10, .TechShips = 10}, {{50'000, 50'000}, {4, 4}, {7, 7}, {100, 101}}, 1,
     {.Ships = 7}, {.Troops = 50'000, .Ships = 4}},
    {"a naval attack that kills nobody is lost", NavalAttack, {.Ships = 100, .TechShips = 10}, {.Troops = 1},
     {{1, 101}}, 0},
    {"a single ship at risk is lost", NavalAttack, {.Ships = 1, .TechShips = 10}, {.Ships = 1, .TechShips = 1},
     {{1, 101}}, 0, {}, {.Ships = 1}},
    {"a stealth attack without submarines left is lost", StealthAttack, {.Submarines = 2, .TechSubmarines = 11},
     {.Submarines = 2, .AntiBallisticMissiles = 50, .TechSubmarines = 10}, {{3, 3}, {1, 3}, {1, 101}}, 0,
     {.Submarines = 2}, {.Submarines = 1}},
    {"each submarine left destroys up to 10 missiles", StealthAttack, {.Submarines = 2, .TechSubmarines = 10},
     {.AntiBallisticMissiles = 50}, {{100, 101}, {20, 20}}, 1, {}, {.AntiBallisticMissiles = 20}},
    {"submarines sink ships, then carriers", SubmarinesAttack, {.Submarines = 4, .TechSubmarines = 10},
     {.Ships = 20, .AircraftCarriers = 2}, {{100, 101}, {8, 8}, {3, 3, 0}}, 1, {},
     {.Ships = 8, .AircraftCarriers = 2}},
    {"submarines that find nothing have lost", SubmarinesAttack, {.Submarines = 4, .TechSubmarines = 10}, {},
     {{100, 101}}, 0},
    {"an attacker at sea fights with a quarter of its power", SeaPowerBattle, {.Ships = 100, .TechShips = 10},
     {.Ships = 10, .TechShips = 10}, {{7, 7}, {4, 4}, {60, 101}}, 1, {.Ships = 7}, {.Ships = 4}},
    {"and loses when the draw is above the chance", SeaPowerBattle, {.Ships = 100, .TechShips = 10},
     {.Ships = 10, .TechShips = 10}, {{7, 7}, {4, 4}, {61, 101}}, 0, {.Ships = 7}, {.Ships = 4}},
};
// clang-format on

TEST(Battles, DrawInOrderAndTakeWhatIsLost)
{
    for (const BattleCase &battle : battles) {
        SCOPED_TRACE(battle.what);
        Side X{battle.X}, Y{battle.Y, battle.landY};
        PlannedDraws draws(battle.draws);
        EXPECT_EQ(battle.fight(X, Y).WarWin, battle.won);
        EXPECT_TRUE(X.lost == battle.lostX);
        EXPECT_TRUE(Y.lost == battle.lostY);
    }
}

TEST(Battles, RebelsAreFoughtInPartAndChangeSides)
{
    Side country{{.Civilians = 500'000, .Rebels = 30'000, .Troops = 25'000, .TechTroops = 10}}, rebels;
    {
        // 20,000 soldiers of level 10 against 20,000 rebels of level 1.
        PlannedDraws won({{3, 16}, {3, 3}, {51, 51}, {100, 101}, {5000, 2'500'001}});
        EXPECT_EQ(RebelsAttack(country, rebels).WarWin, 1);
    }
    EXPECT_EQ(country.lost.Troops, 600);
    EXPECT_EQ(rebels.lost.Troops, 10'200);
    EXPECT_EQ(country.has.Rebels, 30'000 - 10'200 - 5000);
    EXPECT_EQ(country.has.Civilians, 505'000);

    PlannedDraws lost({{3, 16}, {1, 3}, {1, 51}, {101, 101}, {100'001, 100'001}});
    EXPECT_EQ(RebelsAttack(country, rebels).RebelsJoin, 100'001);
    EXPECT_EQ(country.has.Civilians, 404'999);
}

TEST(Battles, TheSeaIsBlockedForWhoHasNoFleetLeft)
{
    Side X{{.Ships = 100, .TechShips = 10}}, Y{{.Ships = 2, .TechShips = 10}};
    PlannedDraws draws({{3, 3}, {100, 101}});
    const WarReport war = SeaPowerBattle(X, Y);
    EXPECT_EQ(war.BlockadeY, 1);
    EXPECT_EQ(war.BlockadeX, 0);
}

#include "support/scripted_random.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/steps.h"

namespace {

constexpr int us = 3, poorNeighbour = 1, friendly = 20;
constexpr double noTakeover = 1, noEvent = 1, noCampaign = 1;

/// Country 3 is the player's. Relations are such that trade neither earns nor costs.
struct MonthTest : testing::Test, TestWorld {
    MonthTest()
    {
        addAll();
        h.CheckActivePlayer.fill(1);
        play(us);
        for (int other = 1; other <= countries; ++other)
            if (other != us)
                relate(us, other, 4);
        country(us, [](Country &c) {
            c.Money = 1000;
            c.Civilians = 10'000'999;
            c.Rebels = c.Reserves = 0;
            c.TechAgriculture = 20;
            c.TechEducation = 1;
        });
    }
    void setMode(int mode) { h.db.getPlayerDataID(us)->Mode = mode; }
    Country after(const std::vector<double> &script)
    {
        const ScriptedRandom draws(script);
        PassTurnStart(h, us);
        return countryOf(h, us);
    }
};

} // namespace

TEST_F(MonthTest, PeopleGrowAndEarn)
{
    const Country start = countryOf(h, us);
    const struct {
        const char *name;
        int mode;
        i64 civilians;
        bool holdsNeighbour;
        i64 civiliansAfter;
        int money;
    } cases[] = {
        {"classic", 1, 10'000'999, false, 10'013'665, 4955},
        {"equal countries", 8, 10'000'999, false, 10'008'499, 6004},
        {"few people, conquered land", 1, 10'000'999, true, 10'013'665, 6986},
        {"many people, conquered land", 1, 20'000'999, true, 20'026'332, 6912},
        {"after centuries", 1, 999'999'999'999'999, false, 1'000'000'000'000'000, 999'999'999},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.name);
        country(us, [&](Country &now) {
            now = start;
            now.Civilians = c.civilians;
        });
        setMode(c.mode);
        h.db.getRelationsDataID(us)->RelationsCountryData.set(poorNeighbour, c.holdsNeighbour ? 1000 + us : 4);
        const Country result = after({noTakeover, noEvent, noCampaign});
        EXPECT_EQ(result.Civilians, c.civiliansAfter);
        EXPECT_EQ(result.Money, c.money);
        EXPECT_EQ(result.TurnPass, start.TurnPass + 1);
    }
}

TEST_F(MonthTest, WarCostsArmsSellersAFifth)
{
    setMode(5);
    relate(us, poorNeighbour, 1);
    EXPECT_EQ(after({noTakeover, noEvent, noCampaign}).Money, 1000 + 3952 - 790);
}

TEST_F(MonthTest, MissionsAndSettingsFillTheTreasury)
{
    for (const int mission : {worldMission::tradeRoads, worldMission::oceanFloor})
        h.db.getWorldMissionsByID(us)->missionStatus[mission] = 1;
    EXPECT_EQ(after({noTakeover, noEvent, noCampaign}).Money, 4955 + 12'000);
    country(us, [](Country &c) { c.Money = 999'999'000; });
    EXPECT_EQ(after({noTakeover, noEvent, noCampaign}).Money, 999'999'999);
    for (const int unlimited : {1, 2}) {
        country(us, [](Country &c) { c.Money = 0; });
        h.custom[7] = unlimited;
        EXPECT_EQ(after({noTakeover, noEvent, noCampaign}).Money, 999'999'999);
    }
}

TEST_F(MonthTest, StrongRebelsMayTakeOver)
{
    const struct {
        i64 rebels;
        double draw;
        bool taken;
    } cases[] = {{80, 100, false}, {81, 80, false}, {81, 81, true}};
    for (const auto &c : cases) {
        country(us, [&](Country &now) {
            now.Civilians = 199;
            now.Rebels = c.rebels;
        });
        const Country result = after({c.draw, noCampaign});
        EXPECT_EQ(result.Civilians, c.taken ? 0 : 199);
        EXPECT_EQ(relation(9, us), c.taken ? 10003 : 4);
        EXPECT_EQ(h.CheckActivePlayer[us], !c.taken);
    }
}

TEST_F(MonthTest, OnlyLivingCountriesAct)
{
    const struct {
        const char *name;
        i64 civilians;
        int active, ownEntry, isPlayer;
        int relationAfter;
    } cases[] = {
        {"people without a state", 500, 0, 100, 0, 10003},
        {"held, yet with people", 500, 1, 5, 0, 10003},
        {"died since the last month", 0, 1, 100, 0, 10002},
        {"died before this month began", 0, 0, 100, 0, 10002},
        {"dead for long", 0, 0, 10002, 0, 4},
        {"invaders", 500, 1, 100, 999, 4},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.name);
        relate(us, 9, 4);
        h.CheckActivePlayer[us] = c.active;
        h.db.getRelationsDataID(us)->RelationsCountryData.set(us, c.ownEntry);
        h.db.getPlayerDataID(us)->IsPlayer = c.isPlayer;
        country(us, [&](Country &now) {
            now.Civilians = c.civilians;
            now.TurnPass = 7;
        });
        const Country result = after({});
        EXPECT_EQ(relation(9, us), c.relationAfter);
        EXPECT_EQ(result.Civilians, c.isPlayer ? c.civilians : 0);
        EXPECT_EQ(result.TurnPass, 8);
    }
}

TEST_F(MonthTest, InvadersLandUntilTheirCountryHasFallen)
{
    setMode(mode::ufoInvasion);
    h.ufoCountryID = us;
    h.db.getPlayerDataID(us)->IsPlayer = playedBy::invaders;
    country(us, [](Country &c) { c.Difficulty = 5, c.Troops = 7, c.Robots = 0; });
    const Country landed = after({});
    EXPECT_EQ(landed.Troops, 250'007);
    EXPECT_EQ(landed.Robots, 2500);
    country(us, [](Country &c) { c.Civilians = 0; });
    EXPECT_EQ(after({}).Troops, 250'007);
}

TEST_F(MonthTest, APoorCountryKeepsItsMonthWhenLentForcesComeHome)
{
    country(us, [](Country &c) {
        c.Money = 0;
        c.Civilians = 2'000'999;
        c.Troops = 10;
    });
    country(friendly, [](Country &c) { c.Troops = 500; });
    h.db.getRelationsOPID(us)->RelationsCIDData.set(friendly, 2);
    const Country result = after({noTakeover, noEvent, noCampaign});
    EXPECT_EQ(result.Troops, 510);
    EXPECT_EQ(result.Civilians, 2'000'999 + 2533);
    EXPECT_EQ(result.Money, 791);
}

TEST_F(MonthTest, WarsMakePresidentsUnpopular)
{
    setMode(6);
    h.db.addSandBoxData({1, {}});
    h.custom[12] = 50;
    h.custom[13] = 10;
    after({noTakeover, noEvent, noCampaign});
    EXPECT_EQ(h.custom[12], 50);
    relate(us, poorNeighbour, 1);
    after({noTakeover, noEvent, noCampaign});
    EXPECT_EQ(h.custom[12], 45);
    country(us, [](Country &c) { c.Civilians = 3000, c.Rebels = 1000; });
    after({noTakeover, noCampaign});
    EXPECT_EQ(h.custom[12], 35);
    EXPECT_EQ(h.custom[13], 7);
}

TEST_F(MonthTest, AlliesJoinAHumansWar)
{
    relate(us, poorNeighbour, 1);
    relate(us, friendly, 10);
    relate(friendly, poorNeighbour, 5);
    std::vector<double> draws{noTakeover, noEvent, noCampaign};
    draws.resize(draws.size() + countries, 100);
    after(draws);
    EXPECT_EQ(relation(friendly, poorNeighbour), 1);
}

TEST_F(MonthTest, AComputerKeepsWhatItDoesNotSpend)
{
    play(9);
    const auto idleMonth = [&](const std::vector<double> &spending) {
        country(us, [](Country &c) {
            c = {.PlayerID = us, .Difficulty = 1, .Mode = 1, .Money = 1050, .Civilians = 1};
            c.TechEducation = 999;
            c.TechTroops = c.TechBallistic = c.TechAntiBallistic = 90;
        });
        std::vector<double> draws{noTakeover, noEvent, noCampaign, 1, 1, 1000};
        draws.insert(draws.end(), spending.begin(), spending.end());
        return after(draws).Money;
    };
    EXPECT_EQ(idleMonth({45}), 1000) << "at peace";
    relate(us, poorNeighbour, 1);
    h.db.getBlockadeData()->BlockadeData.set(us, 1);
    EXPECT_EQ(idleMonth({}), 1000) << "at war";
}

TEST_F(MonthTest, OnlyComputersFightTheirRebelsByThemselves)
{
    const SeededDraws draws(7);
    for (const int human : {us, 9}) {
        play(human);
        for (int month = 0; month < 20; ++month) {
            h.db.getWarOPID(us)->WarCIDData = CountryCells();
            country(us, [](Country &c) { c.Civilians = 1'000'000, c.Rebels = 200'000, c.Troops = 1'000'000; });
            PassTurnStart(h, us);
        }
        EXPECT_EQ(h.db.countWarNews() > 0, human != us);
    }
    EXPECT_EQ(h.db.getWarNews().at(0).WarType, 120);
}

#include "rules/spy.h"

#include "support/scripted_random.h"

TEST(Spy, TheChanceFollowsTheLead)
{
    const int cases[][4] = {{1, 0, 40, 1},   {1, 3, 55, 3},  {4, 3, 24, 3},   {9, 3, 8, 3}, {1, -3, 25, 3},
                            {11, -3, -2, 3}, {12, -3, 4, 3}, {17, -3, 10, 3}, {14, 3, 0, 3}};
    for (const auto &[mission, lead, chance, gap] : cases) {
        const ScriptedRandom draws(mission == 12 ? std::vector<double>{100, 1} : std::vector<double>{100});
        Country X, Y;
        X.TechEspionage = 10 + lead;
        Y.TechCounterEspionage = 10;
        const SpyReport report = SpyOP(X, Y, mission);
        EXPECT_EQ(report.chance, chance) << mission;
        EXPECT_EQ(report.gap, gap) << mission;
    }
}

TEST(Spy, WhatAMissionDoes)
{
    using Prepare = void (*)(Country &, Country &);
    using Changed = i64 (*)(const SpyReport &);
    const struct {
        const char *what;
        int mission;
        Prepare prepare;
        std::vector<double> draws;
        int outcome, score;
        i64 amount;
        Changed changed;
        i64 left;
    } cases[] = {
        {"another kind of report",
         3,
         [](Country &, Country &) {},
         {1, 49},
         50,
         105,
         0,
         [](const SpyReport &) { return i64(0); },
         0},
        {"jets, as many as there are",
         4,
         [](Country &, Country &Y) { Y.Jets = 5; },
         {1, 12},
         7,
         110,
         5,
         [](const SpyReport &r) { return i64(r.Y.Jets); },
         0},
        {"no jets", 4, [](Country &, Country &) {}, {1}, 8, 95, 0, [](const SpyReport &r) { return i64(r.Y.Jets); }, 0},
        {"the one warhead programme",
         5,
         [](Country &, Country &Y) { Y.TechBiologicalWarHead = 4; },
         {1, 9, 5},
         9,
         120,
         4,
         [](const SpyReport &r) { return i64(r.kind * 100 + r.Y.TechBiologicalWarHead); },
         200},
        {"a tenth of the money",
         7,
         [](Country &, Country &Y) { Y.Money = 150; },
         {1},
         13,
         115,
         10,
         [](const SpyReport &r) { return i64(r.X.Money); },
         910},
        {"hardly any money",
         7,
         [](Country &, Country &Y) { Y.Money = 5; },
         {1},
         13,
         115,
         5,
         [](const SpyReport &r) { return i64(r.Y.Money); },
         0},
        {"too little to steal",
         7,
         [](Country &, Country &Y) { Y.Money = 50; },
         {1},
         14,
         95,
         0,
         [](const SpyReport &r) { return i64(r.Y.Money); },
         50},
        {"a full treasury",
         7,
         [](Country &X, Country &Y) { X.Money = Y.Money = 2'147'483'647; },
         {1},
         13,
         115,
         214'748'360,
         [](const SpyReport &r) { return i64(r.X.Money); },
         2'147'483'647},
        {"dissension",
         8,
         [](Country &, Country &Y) { Y.Troops = 1001; },
         {1, 15},
         15,
         175,
         150,
         [](const SpyReport &r) { return r.Y.Troops; },
         851},
        {"too few for dissension",
         8,
         [](Country &, Country &Y) { Y.Troops = 500, Y.Reserves = 1000; },
         {1, 15},
         16,
         170,
         0,
         [](const SpyReport &r) { return i64(r.Y.Reserves); },
         1000},
        {"the leader",
         11,
         [](Country &, Country &Y) { Y.Civilians = 9; },
         {1},
         21,
         1100,
         0,
         [](const SpyReport &r) { return r.lossCode + r.Y.Civilians; },
         10001},
        {"a revolution",
         12,
         [](Country &, Country &Y) {
             Y.Rebels = 2'000'000, Y.Civilians = 5'000'000, Y.Troops = 2000, Y.APCs = 10, Y.Tanks = 5;
         },
         {1, 20'000, 200, 200, 500'000},
         40,
         275,
         0,
         [](const SpyReport &r) { return r.Y.Troops + r.Y.APCs + r.Y.Tanks + r.Y.Rebels; },
         2'500'000},
        {"a revolution that fails",
         12,
         [](Country &, Country &Y) { Y.Rebels = 1000; },
         {100, 1000},
         41,
         100,
         0,
         [](const SpyReport &r) { return r.leftRebels + r.Y.Civilians; },
         2000},
        {"rebels without bound",
         13,
         [](Country &, Country &Y) { Y.Civilians = 100'000, Y.Rebels = 5000; },
         {1, 500'000},
         26,
         175,
         100'000,
         [](const SpyReport &r) { return r.Y.Civilians; },
         0},
        {"own rebels",
         17,
         [](Country &X, Country &) { X.Rebels = 10'001; },
         {1, 20},
         34,
         200,
         2000,
         [](const SpyReport &r) { return r.X.Rebels; },
         8001},
        {"a cyber attack",
         18,
         [](Country &, Country &Y) { Y.TechCounterEspionage = 2; },
         {1, 6, 2},
         36,
         115,
         1,
         [](const SpyReport &r) { return i64(r.Y.TechCounterEspionage); },
         1},
        {"nothing to attack",
         18,
         [](Country &, Country &) {},
         {1, 1, 5},
         37,
         110,
         0,
         [](const SpyReport &r) { return i64(r.Y.TechEducation); },
         0},
        {"no mission at all",
         19,
         [](Country &, Country &) {},
         {1},
         0,
         100,
         0,
         [](const SpyReport &r) { return i64(r.X.Money); },
         1000},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.what);
        Country X, Y;
        X.Money = 1000, X.Score = 100;
        c.prepare(X, Y);
        X.TechEspionage = Y.TechCounterEspionage; // no lead
        const ScriptedRandom draws(c.draws);
        const SpyReport report = SpyOP(X, Y, c.mission);
        EXPECT_EQ(report.outcome, c.outcome);
        EXPECT_EQ(report.X.Score, c.score);
        EXPECT_EQ(report.amount, c.amount);
        EXPECT_EQ(c.changed(report), c.left);
    }
}

TEST(Spy, AFailureCostsScoreAndThePrice)
{
    for (const auto &[score, left] : {std::pair{5, 0}, {6, 1}}) {
        const ScriptedRandom draws{100};
        Country X;
        X.Money = 1000, X.Score = score;
        const SpyReport report = SpyOP(X, {}, 1);
        EXPECT_EQ(report.X.Score, left);
        EXPECT_EQ(report.X.Money, 975);
    }
    EXPECT_EQ(CheckSpyMissionCost(18), 50);
    EXPECT_EQ(CheckSpyMissionCost(19), 0);
    EXPECT_EQ(CheckSpyImage(24) + CheckSpyImage(50) + CheckSpyImage(0), "");
    EXPECT_EQ(CheckSpyImage(41), "Sprites/drawable-xxxhdpi/icon_encourage_revolution");
}

TEST(Spy, NewsAreReadByTheirOutcome)
{
    const auto read = [](int outcome, std::string data) {
        return spyReportFrom({.PrimarySPlayerID = 3, .TargetSPlayerID = 4, .SpyOPData = outcome, .SpyArray = data});
    };
    const SpyReport warheads = read(9, "12,7,5,2,4,3,1");
    EXPECT_EQ(warheads.X.PlayerID, 3);
    EXPECT_EQ(warheads.Y.PlayerID, 4);
    EXPECT_EQ(warheads.amount, 7);
    EXPECT_EQ(warheads.kind, 4);
    const SpyReport revolution = read(40, "1500,3,2,10,0");
    EXPECT_EQ(revolution.lostY, (Losses{.Troops = 1500, .APCs = 3, .Tanks = 2}));
    EXPECT_EQ(revolution.joinedRebels, 10);
    EXPECT_EQ(read(7, " \"25\" ").amount, 25) << "as older games keep it";
    EXPECT_EQ(read(9, "12,x").amount, 0);
}

#include "turn/allies.h"

#include "rules/aid.h"
#include "rules/losing.h"
#include "rules/urgent_news.h"
#include "state/map.h"
#include "support/scripted_random.h"
#include "support/world.h"

namespace {

constexpr int we = 3, friendly = 20;

struct AlliesTest : testing::Test, TestWorld {
    AlliesTest() { addAll(); }
};

} // namespace

TEST_F(AlliesTest, LentForcesComeHomeWhenTheReceiverHasPeace)
{
    country(friendly, [](Country &c) {
        c.Troops = 4000;
        c.APCs = 900;
        c.Tanks = 100;
        c.Artillery = 600;
        c.Helicopters = 10;
        c.Jets = 30;
    });
    country(we, [](Country &c) { c.Troops = c.APCs = c.Tanks = c.Artillery = c.Helicopters = c.Jets = 0; });
    relate(friendly, 9, 1);
    h.db.getRelationsOPID(we)->RelationsCIDData.set(friendly, 5);
    const auto month = [&] {
        countDownLoans(h, we);
        return h.db.getRelationsOPID(we)->RelationsCIDData[friendly];
    };
    for (const int left : {4, 3, 2, 2, 2})
        EXPECT_EQ(month(), left) << "it is at war";
    EXPECT_EQ(h.db.countRelationsNews(), 0);

    relate(friendly, 9, 2);
    BorderRow front;
    front.Troops[9] = 8000;
    h.updateBordersDataAfterWar(friendly, front); // in the month in which the war ends most of them are still there
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[1] = we;
    h.countrySelect[2] = friendly;
    h.gameTurnNumber = countryOf(h, friendly).TurnPass;
    EXPECT_EQ(month(), 0);
    EXPECT_EQ(urgentNews(h, friendly).size(), 1u) << "a human misses them";
    const auto forces = [](const Country &c) {
        return std::array<i64, 6>{c.Troops, c.APCs, c.Tanks, c.Artillery, c.Helicopters, c.Jets};
    };
    EXPECT_EQ(forces(countryOf(h, we)), (std::array<i64, 6>{12000, 750, 100, 500, 10, 24}));
    EXPECT_EQ(forces(countryOf(h, friendly)), (std::array<i64, 6>{0, 150, 0, 100, 0, 6}));
    EXPECT_EQ(h.db.getRelationsNews().at(0).RelationsOP, 15);
    EXPECT_EQ(month(), 0) << "only once";
    EXPECT_EQ(h.db.countRelationsNews(), 1);
}

TEST_F(AlliesTest, WhatIsLeftOfLentForcesComesHomeFromAConqueredAlly)
{
    constexpr int conqueror = 9;
    relate(friendly, conqueror, level::war);
    country(we, [](Country &c) { c.Jets = 24; });
    lendForces(h, we, friendly);
    updateLosing(h, friendly, Map::ConquerCountry(conqueror));
    for (int month = 0; month < 4; ++month)
        countDownLoans(h, we);
    EXPECT_EQ(monthsLent(h, we, friendly), 0) << "it would be lent until the conqueror falls, too";
    EXPECT_EQ(countryOf(h, we).Jets, 24);
}

TEST_F(AlliesTest, AlliesTurnOnTheFirstEnemyAsFarAsTheyDislikeIt)
{
    constexpr int enemy = 7, otherEnemy = 12, human = 30, unwilling = 31, neutral = 32;
    relate(we, enemy, 1);
    relate(we, otherEnemy, 1);
    const struct {
        int ally, before, after;
    } cases[] = {{20, 4, 1}, {21, 8, 7}, {22, 10, 10},  {23, 1, 1},       {24, 2, 1},
                 {25, 6, 5}, {26, 9, 8}, {human, 4, 4}, {unwilling, 4, 4}};
    for (const auto &c : cases) {
        relate(we, c.ally, 10);
        relate(enemy, c.ally, c.before);
    }
    relate(enemy, neutral, 4);

    std::vector<double> willingness(countries, 25);
    willingness[unwilling - 1] = 24;
    const ScriptedRandom draws(willingness);
    h.typeOfGamePlaying = gameKind::hotSeat;
    h.countrySelect[2] = human;
    callAllies(h, we);

    for (const auto &c : cases) {
        EXPECT_EQ(relation(c.ally, enemy), c.after) << "country " << c.ally;
        EXPECT_EQ(relation(enemy, c.ally), c.after) << "country " << c.ally;
    }
    EXPECT_EQ(relation(neutral, enemy), 4);
    EXPECT_EQ(relation(20, otherEnemy), 7);
}

TEST_F(AlliesTest, APairActsOnceAMonth)
{
    takeMonthlyStep(h, {we, friendly, action::improveRelations});
    EXPECT_EQ(relation(we, friendly), 8);
    takeMonthlyStep(h, {friendly, we, action::declareWar});
    EXPECT_EQ(relation(we, friendly), 8);
    EXPECT_EQ(h.db.countRelationsNews(), 1);
}

TEST_F(AlliesTest, AWarIsDeclaredOnce)
{
    relate(we, friendly, level::war);
    takeMonthlyStep(h, {we, friendly, action::declareWar});
    EXPECT_EQ(h.db.countRelationsNews(), 0) << "that is no news";
}

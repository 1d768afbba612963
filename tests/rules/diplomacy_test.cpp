#include "rules/diplomacy_orders.h"

#include "state/names.h"
#include "support/scripted_random.h"
#include "support/world.h"

namespace {

constexpr int we = 3, they = 7;

struct DiplomacyTest : testing::Test, TestWorld {
    DiplomacyTest() { addAll(); }
};

} // namespace

TEST_F(DiplomacyTest, AHumansActionChangesLevelsMoneyAndScore)
{
    const struct {
        int action, level, roll;
        bool humanTarget;
        int levelAfter, moneyAfter, scoreAfter, answer;
    } cases[] = {
        {1, 1, 660, false, 1, 9000, 0, 0},     {1, 1, 661, false, 2, 9000, 180, 1},
        {1, 1, 700, true, 1, 9000, 80, 2},     {2, 3, 0, false, 1, 10000, 80, 0},
        {3, 2, 500, false, 1, 9500, 30, 0},    {3, 2, 501, false, 3, 9500, 130, 0},
        {3, 1, 500, false, 1, 9500, 30, 0},    {3, 10, 501, false, 10, 9500, 130, 0},
        {4, 6, 0, false, 7, 7000, 105, 0},     {4, 6, 0, true, 6, 7000, 105, 3},
        {4, 10, 0, false, 10, 7000, 105, 0},   {5, 7, 0, false, 9, 5000, 155, 0},
        {5, 7, 0, true, 7, 5000, 155, 4},      {6, 9, 0, false, 10, 3000, 330, 0},
        {7, 10, 0, false, 9, 10000, 80, 0},    {8, 9, 0, false, 7, 10000, 80, 0},
        {9, 5, 0, false, 4, 10000, 80, 0},     {9, 1, 0, false, 1, 10000, 80, 0},
        {105, 9, 1, false, 9, 9500, 80, 0},    {105, 7, 901, false, 9, 9500, 130, 0},
        {105, 8, 900, false, 9, 9500, 105, 0}, {9, 1012, 0, false, 1012, 10000, 80, 0},
    };
    h.countrySelect[1] = they;
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "action " << c.action << " at " << c.level << " with " << c.roll);
        relate(we, they, c.level);
        country(we, [](Country &c) { c.Money = 10000, c.Score = 80; });
        h.typeOfGamePlaying = c.humanTarget ? gameKind::hotSeat : gameKind::singlePlayer;
        const ScriptedRandom draws(c.roll ? std::vector<double>{double(c.roll)} : std::vector<double>());
        const DiplomacyReport report = carryOut(h, DiplomacyOrder{we, they, c.action});
        EXPECT_EQ(report.after.relation, c.levelAfter);
        EXPECT_EQ(report.after.back, c.levelAfter);
        EXPECT_EQ(report.after.sender.Money, c.moneyAfter);
        EXPECT_EQ(report.after.sender.Score, c.scoreAfter);
        EXPECT_EQ(report.values[1], c.answer);
    }
}

TEST_F(DiplomacyTest, AnAcceptedCeaseFireLiftsTheBlockadesOfBothAndNoOther)
{
    const auto &blockades = h.db.getBlockadeData()->BlockadeData;
    for (int country : {we, they, 20})
        h.db.getBlockadeData()->BlockadeData.set(country, 1);
    takeStep(h, {we, they, action::offerCeaseFire, 2});
    EXPECT_EQ(blockades[we] + blockades[they], 2) << "a human thinks about it";
    takeStep(h, {we, they, action::offerCeaseFire, 1});
    EXPECT_EQ(blockades[we] + blockades[they], 0);
    EXPECT_EQ(blockades[20], 1);
}

TEST_F(DiplomacyTest, AStepFollowsTheAnswer)
{
    const struct {
        int action, level, answer, levelAfter;
    } cases[] = {
        {1, 1, 1, 2}, {1, 1, 0, 1},  {4, 6, 0, 7}, {4, 6, 1, 6}, {5, 7, 0, 9},
        {5, 7, 1, 7}, {6, 9, 0, 10}, {6, 9, 1, 9}, {9, 4, 0, 3}, {3, 5, 0, 4},
    };
    const Country before = countryOf(h, we);
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "action " << c.action << " answered " << c.answer);
        relate(we, they, c.level);
        takeStep(h, {we, they, c.action, c.answer});
        EXPECT_EQ(relation(we, they), c.levelAfter);
        EXPECT_EQ(relation(they, we), c.levelAfter);
    }
    EXPECT_EQ(countryOf(h, we).Money, before.Money);
    const TblRelationsNews news = h.db.getRelationsNews().at(0);
    EXPECT_EQ(news, (TblRelationsNews{1, we, they, 1, 1, {0, 1, 0, 0}, h.actualTurnNumber}));
}

TEST_F(DiplomacyTest, AGiftMovesMoneyWithinBounds)
{
    relate(we, they, 5);
    country(we, [](Country &c) { c.Money = 2000; });
    country(they, [](Country &c) { c.Money = 2147483000; });
    const ScriptedRandom draws{100};
    EXPECT_EQ(takeStep(h, {.country = we, .target = they, .action = action::sendMoney, .money = 3000}),
              (Cells<int>{3, 0, 0, 3000}));
    EXPECT_EQ(relation(we, they), 8);
    EXPECT_EQ(countryOf(h, we).Money, 0);
    EXPECT_EQ(countryOf(h, they).Money, 2147483647);
}

TEST_F(DiplomacyTest, EverybodyThinksLessOfAnAttacker)
{
    const struct {
        int decreaseBy, level, after;
    } cases[] = {{0, 4, 3}, {0, 5, 4}, {0, 6, 6}, {1, 9, 8},   {2, 5, 3},
                 {3, 6, 3}, {3, 4, 3}, {3, 3, 3}, {3, 10, 10}, {3, 1009, 1009}};
    for (const auto &c : cases) {
        relate(we, they, c.level);
        blameAttacker(h, we, c.decreaseBy);
        EXPECT_EQ(relation(we, they), c.after) << c.level << " by " << c.decreaseBy;
        EXPECT_EQ(relation(they, we), c.after);
    }
}

TEST_F(DiplomacyTest, EveryLivingCountryThinksBetterOfABenefactor)
{
    const struct {
        int improveBy, level, after;
    } cases[] = {{1, 1, 1},   {1, 9, 10}, {2, 7, 9},  {2, 8, 10}, {3, 1, 4},  {3, 7, 10},
                 {3, 10, 10}, {5, 1, 6},  {5, 5, 10}, {10, 1, 1}, {10, 2, 10}};
    country(20, [](Country &dead) { dead.Civilians = 0; });
    for (const auto &c : cases) {
        relate(we, they, c.level);
        thankBenefactor(h, we, c.improveBy);
        EXPECT_EQ(relation(we, they), c.after) << c.level << " by " << c.improveBy;
        EXPECT_EQ(relation(they, we), c.after);
        EXPECT_EQ(relation(20, we), 7);
    }
}

TEST_F(DiplomacyTest, InvadersAndZombiesThankNobody)
{
    relate(we, they, level::war);
    h.ufoCountryID = they;
    country(they, [](Country &invaders) { invaders.Mode = mode::ufoInvasion; });
    thankBenefactor(h, we, 3);
    EXPECT_EQ(relation(we, they), level::war) << "nobody can declare it again";
}

TEST_F(DiplomacyTest, ARelationNeverLeavesTheLevels)
{
    const struct {
        int level, steps, after;
    } cases[] = {{2, -3, 1}, {7, -3, 4}, {9, 2, 10}, {1009, -3, 1009}};
    for (const auto &c : cases) {
        relate(we, they, c.level);
        shiftRelations(h, we, they, c.steps);
        EXPECT_EQ(relation(we, they), c.after);
        EXPECT_EQ(relation(they, we), c.after);
    }
}

TEST(DiplomacyCosts, GiftsAreSharesOfTheTreasury)
{
    EXPECT_EQ(selectedDiplomacyCost(105, 1999), 95);
    EXPECT_EQ(selectedDiplomacyCost(200, 1999), 1999);
    EXPECT_EQ(selectedDiplomacyCost(18, 1999), 25000);
    EXPECT_EQ(selectedDiplomacyCost(99, 1999), 0);
}

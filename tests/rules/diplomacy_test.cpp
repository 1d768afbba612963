#include "rules/diplomacy.h"

#include "platform/texts.h"
#include "support/scripted_random.h"
#include "support/world.h"

namespace {

constexpr int we = 3, they = 7;

struct DiplomacyTest : testing::Test, TestWorld {
    DiplomacyTest() { addAll(); }

    void loadBoth()
    {
        h.getPlayingCountryDataX(we);
        h.getPlayingCountryDataT(we);
        h.getPlayingCountryDataY(they);
        h.getPlayerRelationDataX(we);
        h.getPlayerRelationDataT(we);
        h.getPlayerRelationDataY(they);
        h.getBlockadeDataOpen();
    }
};

ScriptedRandom script(int roll) { return roll ? ScriptedRandom{double(roll)} : ScriptedRandom{}; }

} // namespace

TEST_F(DiplomacyTest, AHumansActionChangesLevelsMoneyAndScore)
{
    const struct {
        int action, level, roll;
        bool humanTarget;
        int levelAfter, moneyAfter, scoreAfter, ceaseFire;
    } cases[] = {
        {1, 1, 660, false, 1, 9000, 0, 0},    {1, 1, 661, false, 2, 9000, 180, 1},
        {1, 1, 700, true, 1, 9000, 80, 2},    {2, 3, 0, false, 1, 10000, 80, 0},
        {3, 2, 500, false, 1, 9500, 30, 0},   {3, 2, 501, false, 3, 9500, 130, 0},
        {3, 1, 500, false, 1, 9500, 30, 0},   {3, 10, 501, false, 10, 9500, 130, 0},
        {4, 6, 0, false, 7, 7000, 105, 0},    {4, 6, 0, true, 6, 7000, 105, 0},
        {4, 10, 0, false, 10, 7000, 105, 0},  {5, 7, 0, false, 9, 5000, 155, 0},
        {5, 7, 0, true, 7, 5000, 155, 0},     {6, 9, 0, false, 10, 3000, 330, 0},
        {7, 10, 0, false, 9, 10000, 80, 0},   {8, 9, 0, false, 7, 10000, 80, 0},
        {9, 5, 0, false, 4, 10000, 80, 0},    {9, 1, 0, false, 1, 10000, 80, 0},
        {10, 9, 1, false, 9, 9500, 80, 0},    {10, 7, 901, false, 9, 9500, 130, 0},
        {10, 8, 900, false, 9, 9500, 105, 0}, {9, 1012, 0, false, 1012, 10000, 80, 0},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "action " << c.action << " at " << c.level << " with " << c.roll);
        relate(we, they, c.level);
        loadBoth();
        h.X.Money = 10000;
        h.X.Score = 80;
        h.sendingMoneyAmount = 500;
        h.checkIfHumanAction = c.humanTarget;
        const auto draws = script(c.roll);
        PlayerUpdateDiplomacy(h, c.action);
        EXPECT_EQ(h.relationsX.Data[they], c.levelAfter);
        EXPECT_EQ(h.relationsY.Data[we], c.levelAfter);
        EXPECT_EQ(relation(we, they), c.level) << "the caller stores";
        EXPECT_EQ(h.X.Money, c.moneyAfter);
        EXPECT_EQ(h.X.Score, c.scoreAfter);
        EXPECT_EQ(h.opCeaseFireData, c.ceaseFire);
        EXPECT_EQ(h.updateDB, 1);
    }
}

TEST_F(DiplomacyTest, WarAgainstAnEnemyIsNotStored)
{
    relate(we, they, 1);
    h.db.getRelationsDataID(they)->RelationsCountryData.set(we, 3);
    loadBoth();
    PlayerUpdateDiplomacy(h, 2);
    EXPECT_EQ(h.relationsY.Data[we], 1);
    EXPECT_EQ(h.updateDB, 0);
}

TEST_F(DiplomacyTest, ACeaseFireLiftsTheBlockadesOfBothAndNoOther)
{
    for (int country : {we, they, 20})
        h.db.getBlockadeData()->BlockadeData.set(country, 1);
    relate(we, they, 1);
    loadBoth();
    const ScriptedRandom draws{1001};
    PlayerUpdateDiplomacy(h, 1);
    h.updateBlockadeDataX();
    const auto &stored = h.db.getBlockadeData()->BlockadeData;
    EXPECT_EQ(stored[we] + stored[they], 0);
    EXPECT_EQ(stored[20], 1);
}

TEST_F(DiplomacyTest, WithoutTheBlockadeRowACeaseFireLeavesBlockadesAlone)
{
    h.db.getBlockadeData()->BlockadeData.set(20, 1);
    loadBoth();
    h.blockade = {};
    const ScriptedRandom draws{1001};
    PlayerUpdateDiplomacy(h, 1);
    h.updateBlockadeDataX();
    EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[20], 1);
}

TEST_F(DiplomacyTest, AComputersActionOrAnAnswerChangesBothRows)
{
    const struct {
        int action, level, answer, levelAfter;
    } cases[] = {
        {1, 1, 1, 2}, {1, 1, 0, 1},  {4, 6, 0, 7}, {4, 6, 1, 6}, {5, 7, 0, 9},
        {5, 7, 1, 7}, {6, 9, 0, 10}, {6, 9, 1, 9}, {9, 4, 0, 3}, {3, 5, 0, 4},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(testing::Message() << "action " << c.action << " answered " << c.answer);
        relate(we, they, c.level);
        loadBoth();
        const int money = h.T.Money;
        h.RelationsOP = c.action;
        h.CeaseFireData = c.answer;
        RelationsUpdate(h, h.T, h.relationsT);
        EXPECT_EQ(h.relationsT.Data[they], c.levelAfter);
        EXPECT_EQ(h.relationsY.Data[we], c.levelAfter);
        EXPECT_EQ(h.relationsX.Data[they], c.level) << "X doesn't act here";
        EXPECT_EQ(h.T.Money, money);
    }
}

TEST_F(DiplomacyTest, AComputersGiftMovesItsMoneyWithinBounds)
{
    relate(we, they, 5);
    loadBoth();
    h.T.Money = 2000;
    h.Y.Money = 2147483000;
    h.RelationsOP = 10;
    h.MoneySent = 3000;
    const ScriptedRandom draws{100};
    RelationsUpdate(h, h.T, h.relationsT);
    EXPECT_EQ(h.opRelationsImprove, 3);
    EXPECT_EQ(h.relationsT.Data[they], 8);
    EXPECT_EQ(h.T.Money, 0);
    EXPECT_EQ(h.Y.Money, 2147483647);
}

TEST_F(DiplomacyTest, EverybodyThinksLessOfAnAttacker)
{
    const struct {
        int decreaseBy, level, after;
    } cases[] = {{0, 4, 3}, {0, 5, 4}, {0, 6, 6}, {1, 9, 8},   {2, 5, 3},
                 {3, 6, 3}, {3, 4, 3}, {3, 3, 3}, {3, 10, 10}, {3, 1009, 1009}};
    for (const auto &c : cases) {
        relate(we, they, c.level);
        lowerRelations(h, we, c.decreaseBy);
        EXPECT_EQ(relation(we, they), c.after) << c.level << " by " << c.decreaseBy;
        EXPECT_EQ(relation(they, we), c.after);
        EXPECT_EQ(h.relationsX.ID[they], c.after) << "X shows the attacker's new row";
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
        quickImproveRelations(h, we, c.improveBy);
        EXPECT_EQ(relation(we, they), c.after) << c.level << " by " << c.improveBy;
        EXPECT_EQ(relation(they, we), c.after);
        EXPECT_EQ(relation(20, we), 7);
    }
}

TEST_F(DiplomacyTest, SettingAPairKeepsTheMarkOfAHeldCountry)
{
    h.db.getRelationsDataID(we)->RelationsCountryData.set(they, 1012);
    const Cells<int> walked = h.db.getRelationsDataID(they)->RelationsCountryData;
    quickUpdateRelations(h, we, they, 2);
    EXPECT_EQ(relation(we, they), 1012);
    EXPECT_EQ(relation(they, we), 2);
    EXPECT_EQ(walked[we], 7) << "a row that somebody loaded before stays as it was";
    quickUpdateRelations(h, we, we, 2);
    EXPECT_EQ(relation(we, we), 100);
}

TEST(DiplomacyTexts, NameSharesAndHolders)
{
    Texts texts;
    texts.set(Text::send_share_of_treasury, "Send {precentMoney}%");
    texts.set(Text::conquered_by, "Held by {countryName}");
    texts.set(Text::country_lost, "nobody");
    texts.set(Text::no_government, "Unknown");
    texts.set(Text::alliance_level_10, "Alliance");
    texts.set(numbered(TextFamily::COUNTYID, 12), "India");
    useTexts(&texts);
    EXPECT_EQ(selectedDiplomacyText(135), "Send 35%");
    EXPECT_EQ(selectedDiplomacyText(200), "Send 100%");
    EXPECT_EQ(DiplomacyLevelText(10), "Alliance");
    EXPECT_EQ(DiplomacyLevelText(1012), "Held by India");
    EXPECT_EQ(DiplomacyLevelText(1000), "Held by nobody");
    EXPECT_EQ(DiplomacyLevelText(1060), "Held by nobody");
    EXPECT_EQ(DiplomacyLevelText(100), "Unknown");
    useTexts(nullptr);
}

TEST(DiplomacyCosts, GiftsAreSharesOfTheTreasury)
{
    EXPECT_EQ(selectedDiplomacyCost(105, 1999), 95);
    EXPECT_EQ(selectedDiplomacyCost(200, 1999), 1999);
    EXPECT_EQ(selectedDiplomacyCost(18, 1999), 25000);
    EXPECT_EQ(selectedDiplomacyCost(99, 1999), 0);
}

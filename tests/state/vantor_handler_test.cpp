#include "state/vantor_handler.h"

#include "state/border_row.h"
#include "support/world.h"

namespace {

struct HandlerTest : testing::Test, TestWorld {
    HandlerTest() { addAll(); }
};

} // namespace

TEST_F(HandlerTest, PowerWeighsAllForcesButDrones)
{
    country(7, [](Country &c) {
        c = {.PlayerID = 7};
        c.Troops = 1000, c.Reserves = 200, c.Tanks = 10, c.Jets = 2, c.UAVs = 5, c.Ships = -3;
    });
    EXPECT_EQ(powerOf(countryOf(h, 7)), 1500);
}

TEST_F(HandlerTest, ACountryComesBackAsItWasStored)
{
    for (const std::size_t length : {56u, 60u, 65u}) {
        std::vector<i64> cells(length);
        for (std::size_t at = 0; at < length; ++at)
            cells[at] = static_cast<i64>(at) + 1;
        cells[cell::Troops] = 5'000'000'000;
        h.db.updatePlayerData(
            {.PositionAndStatus = 3, .PlayerID = 9, .Land = 4, .PlayerData = Cells<i64>(cells), .Score = 8});
        store(h, countryOf(h, 9));
        const TblCountry &stored = *h.db.getPlayerDataID(9);
        cells.resize(length < 65 ? 56 : 65); // what only newer games know counts as a whole
        cells.resize(cell::count + 1);
        EXPECT_EQ(stored, (TblCountry{.PlayerID = 9, .Land = 4, .PlayerData = Cells<i64>(cells), .Score = 8}));
    }
}

TEST_F(HandlerTest, RelationsThatWereReadOutliveTheirRow)
{
    const Cells<int> before = relationsOf(h, 3);
    h.db.updateRelationsData({3, {}});
    EXPECT_EQ(before[9], 7);
    EXPECT_EQ(relationsOf(h, 3)[9], 0);
}

TEST(BorderRow, ComesBackAsItWasStored)
{
    std::vector<int> cells(306);
    for (std::size_t at = 0; at < cells.size(); ++at)
        cells[at] = static_cast<int>(at);
    const BorderRow borders{Cells<int>(cells)};
    EXPECT_EQ(borders.Troops[2], 13);
    EXPECT_EQ(borders.Robots[2], 17);
    EXPECT_EQ(borders.cells(), Cells<int>(cells));
}

TEST_F(HandlerTest, NewsTakeTheNextNumber)
{
    for (const int id : {1, 2, 5})
        h.db.addWarNews({.WarID = id});
    h.actualTurnNumber = 8;
    h.addWarNews(0, 4, 103, 1, 0, {});
    EXPECT_EQ(h.db.countWarNews(), 5) << "nobody's news";
    h.addWarNews(3, 4, 103, 1, 0, {});
    ASSERT_TRUE(h.db.getWarNewsID(6));
    EXPECT_EQ(h.db.getWarNewsID(6)->WarTurnNumber, 8);
}

TEST_F(HandlerTest, SettingsOfTheGameSurviveARestart)
{
    h.addSandBoxInformation();
    h.custom[11] = 33;
    h.custom[15] = 2;
    h.updateSandBoxInformation();
    h.custom = {};
    h.ufoCountryID = 0;
    h.getSandboxInformation();
    EXPECT_EQ(h.ufoCountryID, 33);
    EXPECT_EQ(h.custom[15], 2);

    h.db.getSandboxData()->sandID = 4;
    h.updateSandBoxInformation();
    ASSERT_EQ(h.db.checkForSandbox(), 1) << "a row with a foreign key is replaced";
    EXPECT_EQ(h.db.getSandboxData()->sandID, 1);
    EXPECT_EQ(h.custom[11], 0);
}

TEST_F(HandlerTest, OwnScenariosSurviveANewAccountNumber)
{
    h.addCustomScenarioRow();
    h.uID = 57;
    h.customScenarioSave[3].CustomScenarioSaveName = "Peace";
    h.updateCustomScenarioInformation();
    h.customScenarioSave = {};
    h.getCustomScenarioInformation();
    EXPECT_EQ(h.db.getCustomScenarioData().back().User, 57);
    EXPECT_EQ(h.customScenarioSave[3].CustomScenarioSaveName, "Peace");
    EXPECT_EQ(h.db.checkCustomScenarioTable(), 1);
}

TEST_F(HandlerTest, MissionsThatAreMissing)
{
    EXPECT_EQ(missionsOf(h, 99).missionCompleted[12], 1);
    EXPECT_EQ(missionsOf(h, 99).missionStatus[12], 0);
}

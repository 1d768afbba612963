#include "support/world.h"

namespace {

struct DatabaseTest : testing::Test, TestWorld {
    Database &db = h.db;

    void addNewsOf(int turn)
    {
        h.actualTurnNumber = turn;
        h.addEconomyNews(3, 1, 1, 1, 1, 1);
        h.addDiplomacyNews(3, 4, 1, 7, {});
        h.addSpyNews(3, 4, 1, 1, "");
        h.addWarNews(3, 4, 1, 1, 0, {});
        h.addGeneralNews(3, 1, 1);
    }
    std::array<int, 5> newest()
    {
        return {db.countEconomyNews(), db.countRelationsNews(), db.countSpyNews(), db.countWarNews(),
                db.countGeneralNews()};
    }
};

template <class Row> std::vector<int> column(const std::vector<Row> &rows, int Row::*member)
{
    std::vector<int> values;
    for (const Row &row : rows)
        values.push_back(row.*member);
    return values;
}

} // namespace

TEST_F(DatabaseTest, ListsAreSortedAndKeepTheOrderOfEquals)
{
    for (const auto &[id, country] : {std::pair{1, 5}, {2, 3}, {3, 5}})
        db.addEconomyNews({.EconomyNewsID = id, .EconomyPlayerID = country});
    EXPECT_EQ(column(db.getEconomyNews(), &TblEconomyNews::EconomyNewsID), (std::vector{2, 1, 3}));
    for (const auto &[country, land] : {std::pair{1, 10}, {2, 30}, {3, 10}})
        db.addPower({.PPlayerID = country, .PLand = land});
    EXPECT_EQ(column(db.getPowerList(), &TblPower::PPlayerID), (std::vector{2, 1, 3}));
}

TEST_F(DatabaseTest, AttacksCountOneWayBattlesBothWays)
{
    db.addWarNews({.WarID = 1, .PrimaryWPlayerID = 9, .TargetWPlayerID = 4, .WarType = 103});
    db.addWarNews({.WarID = 2, .PrimaryWPlayerID = 9, .TargetWPlayerID = 4, .WarType = 100});
    EXPECT_EQ(db.countAttackNews(9, 4), 1);
    EXPECT_EQ(db.countAttackNews(4, 9), 0);
    EXPECT_EQ(db.countTotalWarNews(4, 9), 1);
}

TEST_F(DatabaseTest, ResolutionsInForceAreDrawnFrom)
{
    db.addUNResolutionData({.resolutionID = 1, .senderID = 3, .targetID = 8, .resolutionType = 6});
    EXPECT_EQ(db.getRandomTargetCountryByUNResolutionType(6), 0) << "still in the vote";
    EXPECT_EQ(db.checkSentUNResolutions(3), 1);
    db.getUNResolutionData(1)->resolutionStatus = 1;
    EXPECT_EQ(db.getRandomTargetCountryByUNResolutionType(6), 8);
    EXPECT_EQ(db.checkSentUNResolutions(3), 0);
    db.addUNVoteData({.voteID = 1, .resolutionID = 1, .countryID = 4});
    db.deleteRequestFromUN(1);
    EXPECT_EQ(db.getLastVotedID(), 0);
}

TEST_F(DatabaseTest, PrisonersAndTheirOffers)
{
    db.UpdatePoW(3, 4, 0);
    EXPECT_EQ(db.GetRecordsByHolder(3).size(), 0u);
    db.UpdatePoW(3, 4, 5);
    db.UpdatePoW(3, 4, 6);
    EXPECT_EQ(db.GetPoWCount(3, 4), 6);
    EXPECT_EQ(db.GetRecordsByHolder(3).size(), 1u);
    db.UpdatePoW(3, 4, 0);
    EXPECT_EQ(db.GetRecordsByHolder(3).size(), 0u);

    h.addDiplomacyNews(3, 4, 41, 0, {9, 1, 0, 0});
    h.addDiplomacyNews(4, 3, 42, 0, {9, 1, 0, 0});
    h.addDiplomacyNews(4, 3, 42, 0, {9, 111, 0, 0}); // answered
    h.addDiplomacyNews(4, 3, 43, 0, {9, 1, 0, 0});
    db.DeletePendingPoWNews(4, 3);
    EXPECT_EQ(column(db.getRelationsNews(), &TblRelationsNews::RelationsID), (std::vector{3, 4}));
}

TEST_F(DatabaseTest, AnUnknownAccountLeavesTheDefaultOne)
{
    db.addTokensData({.UserID = 5});
    db.updateTokensData({.UserID = 6, .gameScenario = 3});
    ASSERT_EQ(db.checkTokensTable(), 1);
    EXPECT_EQ(db.getTokensData()[0], (TblTokens{.gameParametersAdded = 10}));
}

TEST_F(DatabaseTest, AMonthBeginsWithFreshTables)
{
    addAll();
    addNewsOf(4);
    db.getWarOPID(3)->WarCIDData.set(4, 103);
    db.beginMonth();
    EXPECT_EQ(newest(), (std::array{0, 0, 0, 0, 0}));
    auto &operations = h.saves.game().tblWarOP;
    ASSERT_EQ(operations.size(), 51u);
    for (int id = 0; id <= countries; ++id)
        EXPECT_EQ(operations[static_cast<std::size_t>(id)], (TblWarOP{id, {}}));
    operations[1].WarCIDData.set(1, 1);
    EXPECT_EQ(operations[2].WarCIDData[1], 0) << "no row shares another's values";
    EXPECT_EQ(db.verifyPlayingGame(), 50);
}

TEST_F(DatabaseTest, NewsOfSeveralHumansLiveForAMonth)
{
    for (const int turn : {4, 5, 6})
        addNewsOf(turn);
    db.forgetOperations();
    db.forgetNewsOf(5);
    EXPECT_EQ(column(db.getWarNews(), &TblWarNews::WarTurnNumber), (std::vector{4, 6}));
    db.forgetNewsOf(6);
    EXPECT_EQ(newest(), (std::array{1, 1, 1, 1, 1}));
}

TEST_F(DatabaseTest, TheManualSaveIsACopy)
{
    addAll();
    h.addSandBoxInformation();
    db.copyDataToBackupTables();
    for (int time = 0; time < 2; ++time) {
        db.getRelationsDataID(3)->RelationsCountryData.set(4, 1);
        db.loadDataFromBackupTables();
        EXPECT_EQ(relation(3, 4), 7);
    }
    db.emptyPlayersData();
    EXPECT_EQ(db.verifyPlayingGame(), 0);
    EXPECT_EQ(db.checkForSandbox(), 1) << "the next game's settings";
    EXPECT_EQ(db.verifyIfHaveBackup(), 50);
    saves.data().backupGameState = {};
    db.loadDataFromBackupTables();
    EXPECT_EQ(db.checkForSandbox(), 1) << "there is nothing to restore";
}

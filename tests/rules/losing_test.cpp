#include "rules/losing.h"

#include "support/world.h"

namespace {

struct LosingTest : testing::Test, TestWorld {
    LosingTest()
    {
        addAll();
        for (const int held : {5, 6})
            markLost(h, held, 1012);
    }
};

} // namespace

TEST_F(LosingTest, AllThatItHeldGoesTheSameWay)
{
    relate(12, 20, 1);
    h.db.updateBlockadeData({1, {}});
    for (const int blocked : {20, 21})
        h.db.getBlockadeData()->BlockadeData.set(blocked, 3);
    h.db.getInvadeData(33)->InvadeData.set(12, 1);
    h.CheckActivePlayer[12] = 1;
    for (const int lostType : {1009, 10002}) {
        updateLosing(h, 12, lostType);
        for (int id = 1; id <= countries; ++id)
            for (const int lost : {5, 6, 12})
                EXPECT_EQ(relation(id, lost), lostType) << lost << " in row " << id;
        markLost(h, 5, 1012);
        markLost(h, 6, 1012);
    }
    EXPECT_EQ(relation(12, 20), 1);
    EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[20], 0) << "its enemy";
    EXPECT_EQ(h.db.getBlockadeData()->BlockadeData[21], 3);
    EXPECT_EQ(h.db.getInvadeData(33)->InvadeData[12], 0);
    EXPECT_EQ(h.CheckActivePlayer[12], 0);
    EXPECT_TRUE(h.updateMapUI);
}

TEST_F(LosingTest, NobodyVotesOnItOrItsProposalsAnyMoreButForItsFreedom)
{
    const auto add = [&](int id, int target, int status = 0, int sender = 14) {
        h.db.addUNResolutionData(
            {.resolutionID = id, .senderID = sender, .targetID = target, .resolutionStatus = status});
    };
    add(1, 12);
    add(2, 1012);
    add(3, 13);
    add(4, 12, 1); // decided
    add(5, 13, 0, 12);
    updateLosing(h, 12, 1009);
    std::vector<int> left;
    for (const auto &resolution : h.db.getAllUNResolutionsData())
        left.push_back(resolution.resolutionID);
    EXPECT_EQ(left, (std::vector{2, 3, 4}));
}

TEST_F(LosingTest, WithoutALossOnlyAnInfectionEnds)
{
    play(12);
    h.db.addZombiesData({1, {}});
    setZombie(h, 12, true);
    setZombie(h, 13, true);
    updateLosing(h, 12, 0);
    EXPECT_EQ(h.db.getZombiesData()->ZombiesCountryData[12], 0);
    EXPECT_EQ(h.db.getZombiesData()->ZombiesCountryData[13], 1);
    EXPECT_EQ(relation(12, 12), 100);
    EXPECT_FALSE(h.updateMapUI);
}

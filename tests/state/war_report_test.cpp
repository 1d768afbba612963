#include "state/war_report.h"

#include <gtest/gtest.h>

#include <numeric>

static Cells<i64> counted(std::size_t length)
{
    std::vector<i64> values(length);
    std::iota(values.begin(), values.end(), 0);
    return Cells<i64>(std::move(values));
}

TEST(WarReport, StoredValuesKeepTheirPlaces)
{
    const WarReport operation = warReportFrom(counted(49), 103);
    EXPECT_EQ(operation.lostX.Troops, 4);
    EXPECT_EQ(operation.lostY.Civilians, 19);
    EXPECT_EQ(operation.targetCountryFrame, 33);
    EXPECT_EQ(operation.lostY.Money, 44);
    EXPECT_EQ(operation.lostY.UAVs, 48);
    EXPECT_EQ(operationData(operation), counted(49));

    const WarReport battle = warReportFrom(counted(27), 129);
    EXPECT_EQ(battle.LevelWinning, 18);
    EXPECT_EQ(battle.TroopsCapturedY, 26);
    EXPECT_EQ(battleData(battle), counted(27));
}

TEST(WarReport, OtherLengthsAreReadAsFarAsTheyGo)
{
    EXPECT_EQ(warReportFrom(counted(46), 103).RandomIndustrialTarget, 0);
    EXPECT_EQ(warReportFrom(counted(47), 103).RandomIndustrialTarget, 46);
    EXPECT_EQ(warReportFrom(counted(51), 103).TroopsCapturedY, 50);
    for (const std::size_t length : {0, 2, 27, 45, 48, 50, 52})
        EXPECT_EQ(warReportFrom(counted(length), 5), WarReport()) << length;
}

TEST(WarReport, ReadersMendNegativeTroopsAndNameTheFacilityHit)
{
    std::vector<i64> values(49);
    values[4] = values[5] = -3;
    values[20] = values[22] = 1;
    const WarReport report = warReportFrom(Cells<i64>(values), 104);
    EXPECT_EQ(report.lostX.Troops, 0);
    EXPECT_EQ(report.lostY.Troops, 0);
    EXPECT_EQ(report.TechnologyType, 4);

    std::vector<i64> battle(27);
    battle[0] = battle[1] = -3;
    EXPECT_EQ(warReportFrom(Cells<i64>(battle), 100), WarReport());
}

#include "state/war_report.h"

#include "state/names.h"

// The values in the order in which they are stored.
// clang-format off
#define OPERATION_VALUES(V)                                                                                  \
    V(ChanceForWar) V(BallisticWarHead) V(HowManyBallisticMissilesHit) V(HowManyAntiBallisticMissilesUsed)   \
    V(lostX.Troops) V(lostY.Troops) V(lostX.Tanks) V(lostY.Tanks) V(lostX.Artillery) V(lostY.Artillery)      \
    V(lostX.Helicopters) V(lostY.Helicopters) V(lostX.Jets) V(lostY.Jets) V(lostX.Ships) V(lostY.Ships)      \
    V(lostX.AntiAir) V(lostY.AntiAir) V(lostY.BallisticMissiles) V(lostY.Civilians) V(lostY.Industry)        \
    V(lostY.MilitaryIndustry) V(lostY.Banks) V(lostY.Nuclear) V(lostY.Biological) V(lostY.Chemical)          \
    V(TechnologyType) V(HowManyBallisticMissilesLaunched) V(lostY.AntiBallisticMissiles)                     \
    V(BlockadeX) V(BlockadeY) V(RandomChanceForDecreaseRelations) V(SuperPowerSelect) V(targetCountryFrame)  \
    V(lostX.Submarines) V(lostY.Submarines) V(RebelsLeaving) V(RebelsJoin) V(lostX.APCs) V(lostY.APCs)       \
    V(lostX.Robots) V(lostY.Robots) V(lostX.AircraftCarriers) V(lostY.AircraftCarriers) V(lostY.Money)       \
    V(InterceptedByLasers) V(RandomIndustrialTarget) V(lostX.UAVs) V(lostY.UAVs)
/// Other players' games may add these two.
#define CAPTURED_VALUES(V) V(TroopsCapturedX) V(TroopsCapturedY)
#define BATTLE_VALUES(V)                                                                                     \
    V(lostX.Troops) V(lostY.Troops) V(lostX.Tanks) V(lostY.Tanks) V(lostX.Jets) V(lostY.Jets)                \
    V(lostX.AntiAir) V(lostY.AntiAir) V(lostX.Submarines) V(lostY.Submarines) V(lostX.Ships) V(lostY.Ships)  \
    V(lostX.Artillery) V(lostY.Artillery) V(lostX.Helicopters) V(lostY.Helicopters) V(BlockadeX)             \
    V(BlockadeY) V(LevelWinning) V(lostX.APCs) V(lostY.APCs) V(lostX.Robots) V(lostY.Robots)                 \
    V(lostX.AircraftCarriers) V(lostY.AircraftCarriers) V(TroopsCapturedX) V(TroopsCapturedY)
// clang-format on

#define PACK(value) data.push_back(report.value);
#define UNPACK(value) report.value = static_cast<decltype(report.value)>(data[at++]);

Cells<i64> operationData(const WarReport &report)
{
    std::vector<i64> data;
    data.reserve(49);
    OPERATION_VALUES(PACK)
    return Cells<i64>(std::move(data));
}

Cells<i64> battleData(const WarReport &report)
{
    std::vector<i64> data;
    data.reserve(27);
    BATTLE_VALUES(PACK)
    return Cells<i64>(std::move(data));
}

static int technologyHit(const Losses &lost)
{
    const int facilities[] = {lost.Nuclear,  lost.Biological,       lost.Chemical,
                              lost.Industry, lost.MilitaryIndustry, lost.Banks};
    for (int type = 1; type <= 6; ++type)
        if (facilities[type - 1] > 0)
            return type;
    return 0;
}

WarReport warReportFrom(const Cells<i64> &data, int WarType)
{
    WarReport report;
    int at = 0;
    const std::size_t length = data.size();
    if (length == 27 && operation::isBattle(WarType)) {
        BATTLE_VALUES(UNPACK)
    } else if (length == 46 || length == 47 || length == 49 || length == 51) {
        OPERATION_VALUES(UNPACK) // what a shorter row lacks reads 0
        CAPTURED_VALUES(UNPACK)
        if (report.TechnologyType == 0)
            report.TechnologyType = technologyHit(report.lostY);
    }
    report.lostX.Troops = std::max<i64>(report.lostX.Troops, 0);
    report.lostY.Troops = std::max<i64>(report.lostY.Troops, 0);
    return report;
}

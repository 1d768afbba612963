#pragma once

#include "state/cells.h"

/// What one side of a war operation lost.
struct Losses {
    i64 Troops = 0, Civilians = 0;
    int APCs = 0, Tanks = 0, Robots = 0, Artillery = 0, AntiAir = 0, Helicopters = 0, UAVs = 0, Jets = 0, Ships = 0,
        Submarines = 0, AircraftCarriers = 0, BallisticMissiles = 0, AntiBallisticMissiles = 0;
    int Money = 0;
    int Industry = 0, MilitaryIndustry = 0, Banks = 0, Nuclear = 0, Biological = 0, Chemical = 0; ///< levels

    bool operator==(const Losses &) const = default;
};

/// What happened in a war operation of X against Y, or in a full-scale battle between them.
struct WarReport {
    int WarWin = 0;       ///< 1: X won
    int WarStatus = 0;    ///< 1: Y declared war over it
    int ChanceForWar = 0; ///< of 100
    int LevelWinning = 0; ///< of a full-scale battle; 10 conquers
    Losses lostX, lostY;
    int BallisticWarHead = 0, HowManyBallisticMissilesLaunched = 0, HowManyBallisticMissilesHit = 0,
        HowManyAntiBallisticMissilesUsed = 0, InterceptedByLasers = 0;
    int TechnologyType = 0;
    int RandomIndustrialTarget = 0; ///< a raid's aim, or the technology that lost lostY.Industry levels to hackers
    int BlockadeX = 0, BlockadeY = 0;
    int RebelsLeaving = 0, RebelsJoin = 0;
    int RandomChanceForDecreaseRelations = 0, SuperPowerSelect = 0; ///< the power that minds, from 1
    int targetCountryFrame = 0;                                     ///< the country blamed for it
    int TroopsCapturedX = 0, TroopsCapturedY = 0;

    bool operator==(const WarReport &) const = default;
};

/// How a war news row stores an operation (49 values) and a full-scale battle (27 values).
Cells<i64> operationData(const WarReport &report);
Cells<i64> battleData(const WarReport &report);
/// Reads either form; rows of other lengths tell of no losses. The type of the operation helps to tell them apart.
WarReport warReportFrom(const Cells<i64> &data, int WarType);

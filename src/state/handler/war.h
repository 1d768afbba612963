#pragma once

#include "state/war_report.h"

/// A war operation or battle: its order, its outcome and what the conquest changes.
struct WarOperation {
    WarReport war; ///< the outcome: war.lostX.Troops, war.WarWin ...
    int selectedMission = 0, targetCountry = 0, selectedQuantity = 0;
    bool resendAttack = false; ///< the war room shall carry out selectedMission as soon as it opens
    int attackerID = 0, defenderID = 0;
    int WarID = 0, PrimaryWPlayerID = 0, TargetWPlayerID = 0, WarType = 0;
    double ConqueredMoneyPerCivX = 0;    ///< what a civilian of conquered land earns
    PerCountry<int> WarBallisticCID{};   ///< missiles that hit each country this month
    PerCountry<int> CheckActivePlayer{}; ///< 1: the country acts this month
};

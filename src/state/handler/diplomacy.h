#pragma once

#include "state/row.h"

/// What the diplomacy pages show, and how computer countries choose their steps.
struct Diplomacy {
    int diplomacyTypeShow = 0, DCountryID = 0, diplomacyCountryID = 0;
    int newID = 0;                    ///< of the offer that the player looks at
    bool callDiplomacyAction = false; ///< the diplomacy menu shall take the action that was just described
    // Upper ends of the bands of one draw from 1 to 1000, in rising order.
    int RelationsChanceForWar = 0, RelationsChanceForThreaten = 0, RelationsChanceForImprove = 0,
        RelationsChanceForSignPeace = 0, RelationsChanceForSignAlliance = 0, RelationsChanceForCancelAlliance = 0,
        RelationsChanceForBreakPeace = 0, RelationsChanceForSourRelations = 0, RelationsChanceForSendMoney = 0,
        RelationsChanceForSendMilitaryAid = 0, RelationsChanceForMilitaryAssistance = 0,
        RelationsChanceForAskForHelp = 0; ///< above it, independence is given
    // Prisoners of war
    int PoWTypeShow = 0, HolderCountryID = 0, OriginCountryID = 0;
};

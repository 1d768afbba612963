#pragma once

#include "state/row.h"

/// A diplomatic action, its answer, and how computer countries choose theirs.
struct Diplomacy {
    int relationsStatus = 0, opRelationsImprove = 0, opCeaseFireData = 0, opThreatenData = 0, sendingMoneyAmount = 0;
    int updateDB = 0, RelationsOP = 0, RelationsImprove = 0, CeaseFireData = 0, ThreatenData = 0, MoneySent = 0;
    int diplomacyTypeShow = 0, DCountryID = 0, diplomacyCountryID = 0;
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

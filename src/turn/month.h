#pragma once

#include "state/world.h"

/// How computer countries behave.
struct GameSettings {
    /// What they spend their money on, in per cent.
    int BudgetDefense, BudgetEconomy, BudgetResearch, BudgetRelations, BudgetSpies;
    /// One draw from 1 to 1000 chooses a diplomatic step: upper ends of its bands, in rising order.
    int RelationsChanceForWar, RelationsChanceForThreaten, RelationsChanceForImprove, RelationsChanceForSignPeace,
        RelationsChanceForSignAlliance, RelationsChanceForCancelAlliance, RelationsChanceForBreakPeace,
        RelationsChanceForSourRelations, RelationsChanceForSendMoney, RelationsChanceForSendMilitaryAid,
        RelationsChanceForMilitaryAssistance, RelationsChanceForAskForHelp; ///< above it, independence is given
};
/// By the game's difficulty, mode and own settings.
GameSettings defineGameSettings(const World &world);

/// The money of a computer country's month, share by share.
struct Pots {
    i64 economy = 0;
    i64 research = 0;  ///< research, then diplomacy
    i64 relations = 0; ///< joins it for diplomacy
    i64 defence = 0;
    i64 spies = 0; ///< stays in the treasury, which pays them
};

/// At most one investment from the economy pot, whose rest goes to the research pot, and one level of military
/// research.
void investAndResearch(World &world, int country, Pots &pots);

/// At most one diplomatic step of a country, before it a cease-fire offer, paid from the research pot. wars counts its
/// wars when the pots were formed.
void computerDiplomacy(World &world, int country, Pots &pots, int wars);

/// At most one purchase of arms from the defence pot and what is left of the research pot. What is left then is the
/// treasury.
void buyArms(World &world, int country, const Pots &pots);

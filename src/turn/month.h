#pragma once

#include "state/vantor_handler.h"

/// The money of a computer country's month, share by share.
struct Pots {
    i64 unit = 0; ///< a hundredth of its treasury
    i64 economy = 0;
    i64 research = 0; ///< research, then diplomacy
    i64 defence = 0;
};

/// At most one investment from the economy pot, whose rest goes to the research pot, and one level of military
/// research.
void investAndResearch(Vantor_Handler &h, int country, Pots &pots);

/// At most one diplomatic step of a country, before it a cease-fire offer, paid from the research pot. wars counts its
/// wars when the pots were formed.
void computerDiplomacy(Vantor_Handler &h, int country, Pots &pots, int wars);

/// At most one purchase of arms from the defence pot and what is left of the research pot. What is left then is the
/// treasury.
void buyArms(Vantor_Handler &h, int country, const Pots &pots);

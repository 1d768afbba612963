#pragma once

#include "state/vantor_handler.h"

/// Carries out h.RelationsOP (1 to 10) of one country toward another, with RelationsImprove, CeaseFireData,
/// ThreatenData and MoneySent, and writes the news. A pair that is in the relations news already does nothing.
void RelationsUpdateSent(Vantor_Handler &h, int country, int target);

/// X's allies but one turn on X's first enemy.
void alliesGoingToWar(Vantor_Handler &h, int exceptCountry);

/// Counts down the forces that X has lent to a country, and brings them home when the time is up and it has peace.
void militaryAidCheck(Vantor_Handler &h, int sender, int receiver);

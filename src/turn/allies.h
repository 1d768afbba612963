#pragma once

#include "rules/diplomacy.h"

/// A step of a computer country, unless the two have dealt with each other this month.
void takeMonthlyStep(Vantor_Handler &h, const DiplomacyStep &step);

/// X's allies but one turn on X's first enemy.
void alliesGoingToWar(Vantor_Handler &h, int exceptCountry);

/// Counts down the forces that X has lent to a country, and brings them home when the time is up and it has peace.
void militaryAidCheck(Vantor_Handler &h, int sender, int receiver);

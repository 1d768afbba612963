#pragma once

#include "rules/diplomacy.h"

/// A step of a computer country, unless the two have dealt with each other this month. Nobody declares war on an enemy.
void takeMonthlyStep(World &world, const DiplomacyStep &step);

/// A country's allies turn on its first enemy; no human has to.
void callAllies(World &world, int country);

/// The forces that a country has lent come home when the time is up and the receiver has peace.
void countDownLoans(World &world, int lender);

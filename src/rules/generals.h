#pragma once

#include "platform/texts.h"
#include "state/world.h"

/// What a general is good at: 10 % more in one operation, 5 % and 3 % more from two kinds of units.
struct General {
    Text name;
    int operation; ///< operation::
    Text strongUnit, weakerUnit;
};
/// By their numbers: general 1 comes first.
std::span<const General, 24> allGenerals();

/// What a fight asks of the general in command: the operation, or else its units.
struct Skill {
    int operation = 0; ///< operation::
    Text unit = noText;
    int alsoStrong = 0; ///< the general who makes more of these units than he is known for
};
/// In per cent; nothing without a general.
int bonusOf(int general, const Skill &skill);

/// Puts a general in command.
struct Appointment {
    int country = 0, general = 0;
};
/// A message while the last appointment is too recent; 0: go.
int whyNot(const World &world, const Appointment &order);
void carryOut(World &world, const Appointment &order);

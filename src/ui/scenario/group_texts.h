#pragma once

#include "state/vantor_handler.h"

/// The name that the player gave to the alliance, or its number: "Alliance 2".
std::string nameOfAlliance(const Vantor_Handler &h, int number);
/// A relation in short.
std::string DiplomacyTypeText(int relation);
/// What the members of a relation begin with: "At war: India". What isn't chosen yet is left out.
std::string nameOfRelation(const CustomScenario::RelationGroup &group);
/// How many there are, and how many there can be: "7 / 30".
std::string placesTaken(const Members &members);
/// "Armenia, Georgia, Japan"
std::string namesOf(const Members &members);

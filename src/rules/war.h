#pragma once

#include "rules/battle_rules.h"
#include "state/vantor_handler.h"

#include <string>

/// A war operation by its number, and how it is sent.
struct WarOrder {
    int operation = 0;
    int borderAction = 0; ///< 3: aircraft start from carriers
    int missiles = 0;     ///< to launch
    int landY = 0;        ///< the target's land and that of the countries it holds
};

/// Resolves a war operation of X against Y; 120 has X on both sides, and then only X is to be kept. An
/// operation without a battle changes nothing. Who strikes hard may be declared war on: WarStatus.
WarResult WarOP(const Country &X, const Country &Y, const WarOrder &order);

/// Sends h.selectedMission with that many missiles from the country in slot X to the one in slot Y. Leaves
/// its outcome in both slots and in h.war, and both relation rows ready to be stored as they are (type 0).
void WarOP(Vantor_Handler &h, int missiles);

/// Name in the current language and picture of an operation.
std::string warOperationTypeText(int operation);
std::string warOperationTypeImage(int operation);

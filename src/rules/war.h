#pragma once

#include "rules/battle_rules.h"

/// How a war operation is fought.
struct Attack {
    int operation = 0; ///< operation::
    bool fromCarriers = false;
    int missiles = 0; ///< launched
    int landY = 0;    ///< the target's land and that of the countries it holds
};

/// Resolves a war operation of X against Y; an attack on rebels has X on both sides, and then only X is to be kept. An
/// operation without a battle changes nothing. Who strikes hard may be declared war on: WarStatus.
WarResult WarOP(const Country &X, const Country &Y, const Attack &attack);
/// How many of the aircraft an operation needs find a place on the country's carriers.
int aircraftOnCarriers(const Country &X, int operation);

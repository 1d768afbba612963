#pragma once

#include "platform/texts.h"
#include "rules/war_orders.h"
#include "ui/framework/row.h"

/// An order of the war room by its scene, its name and what it takes. What is lacking is red.
Row operationRow(const Texts &texts, Vantor_Handler &h, const WarOrder &order);

/// So many of a kind of forces, force::Kind, as a small picture with a figure.
Sign forceSign(const Texts &texts, int kind, const std::string &figure, Role role = Role::Caption);
/// Those that there are.
std::vector<Sign> forceSigns(const Texts &texts, const LandForces &forces);

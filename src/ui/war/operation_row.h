#pragma once

#include "platform/texts.h"
#include "rules/war_orders.h"
#include "state/vantor_handler.h"
#include "ui/framework/row.h"

/// An operation to choose tells what it needs; one that has been chosen, what it sends.
enum class Units { needed, sent };
/// An order of the war room by its scene, its name and its units. What is lacking is red.
Row operationRow(const Texts &texts, const Vantor_Handler &h, const WarOrder &order, Units units);

/// So many of a kind of forces, force::Kind, as a small picture with a figure.
Sign forceSign(const Texts &texts, int kind, const std::string &figure, Role role = Role::Caption);
/// Those that there are.
std::vector<Sign> forceSigns(const Texts &texts, const LandForces &forces);

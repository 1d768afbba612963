#pragma once

#include "state/vantor_handler.h"

/// The computer country in slot X carries out an operation, with all its missiles if it is a strike, and the world
/// reads of it. Load its relation row first. The target of an attack on rebels is the country itself.
void WarOperationSent(Vantor_Handler &h, int operation, int target);

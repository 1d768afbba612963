#pragma once

#include "state/vantor_handler.h"

/// A computer country carries out an operation, with all its missiles if it is a strike, and the world reads of it. The
/// target of an attack on rebels is the country itself.
void WarOperationSent(Vantor_Handler &h, int attacker, int operation, int target);

#pragma once

#include "state/world.h"

/// A computer country carries out an operation, with all its missiles if it is a strike, and the world reads of it. The
/// target of an attack on rebels is the country itself.
void WarOperationSent(World &world, int attacker, int operation, int target);

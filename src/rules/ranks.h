#pragma once

#include "state/world.h"

/// Countries that a scenario leaves out of the lists of countries.
bool isHidden(int scenario, int country);
/// The power table of the last month: most civilians first, and of equals the larger land. Empty in the first month.
std::vector<TblPower> ranksAndPower(const World &world);

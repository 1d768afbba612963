#pragma once

#include "relief/grid.h"

/// Lets rivers cut their valleys: the more water, the gentler the slope. The sea has the height 0.
void erode(Grid &heights, const Grid &steep);

#pragma once

#include "map/colour.h"
#include "map/distances.h"
#include "map/game_map_draw.h"

#include <array>

/// The colours of a realm or of the sea by the distance from its border.
using Palette = std::array<Colour, furthest + 1>;

/// `zoom` tells how much larger the map is than at first.
Palette landPalette(const GameMapDraw::Country &country, float zoom);
/// Brighter along the coasts, with a few lines as on old charts.
Palette seaPalette(float zoom);

#pragma once

#include "map/distances.h"
#include "map/game_map_draw.h"
#include "map/tone.h"

#include <array>

/// The tones of a realm or of the sea by the distance from its border.
using Palette = std::array<Tone, furthest + 1>;

/// `zoom` tells how much larger the map is than at first.
Palette landPalette(const GameMapDraw::Country &country, float zoom);
/// Brighter along the coasts, with a few lines as on old charts.
Palette seaPalette(float zoom);

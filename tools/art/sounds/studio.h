#pragma once

#include "sounds/music/band.h"
#include "sounds/sound_table.h"

/// Plays all layers of a sound and mixes them.
Stereo record(const Sound &sound, const Styles &styles, Band &band);

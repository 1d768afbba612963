#pragma once

#include "sounds/samples.h"

/// Adds a layer, however loud it was played; layers of the same loudness here sound equally loud. In a loop what goes
/// beyond the end sounds at the beginning.
void mix(Stereo &into, const Stereo &layer, double start, double loudness, bool loops);

/// Begins softly, and ends so, over some seconds.
void fade(Samples &samples, double in, double out);

/// The same with the walls of a room around it, which throw back a part of what reaches them: the more, the larger it
/// seems.
Stereo inRoom(const Stereo &sound, double thrownBack);

/// Brings a sound to a loudness in decibels; peaks that would be too high for a file bend instead.
void level(Stereo &sound, double loudness);

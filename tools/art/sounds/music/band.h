#pragma once

#include "sounds/music/score.h"
#include "sounds/samples.h"

#include <fluidsynth.h>

#include <memory>

/// Plays styles with the sampled instruments of a sound font.
class Band {
public:
    explicit Band(const std::string &soundFont);
    /// So many seconds, in a key some half tones up, and the notes dying away after them. The seed makes two of a style
    /// differ.
    Stereo play(const Style &style, double seconds, int key, unsigned seed);

private:
    const Stereo &playAlone(const std::vector<Note> &notes, double seconds, int instrument, int side);

    std::unique_ptr<fluid_settings_t, decltype(&delete_fluid_settings)> settings;
    std::unique_ptr<fluid_synth_t, decltype(&delete_fluid_synth)> synth;
    int font = -1;
    Stereo alone{0}; ///< kept: it takes long to get so much memory
};

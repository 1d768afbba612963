#pragma once

#include "sounds/music/music_table.h"

/// Something that is heard in a sound: an effect, or a band that plays in a style.
struct Layer {
    std::string what;
    double loudness, start; ///< start: seconds
    double pitch;           ///< of an effect: 2 is an octave up; of music: the key, some half tones up
    double length;          ///< seconds
};

struct Sound {
    std::string name;
    std::string recipe; ///< all that the tables say about it
    bool loops;
    double seconds;
    std::vector<Layer> layers;
};

/// Reads sounds.txt. Names that nobody can play are errors here, before the first sound is made.
std::vector<Sound> readSounds(const std::filesystem::path &table, const Styles &styles);

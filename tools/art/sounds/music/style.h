#pragma once

#include <string>
#include <vector>

struct Chord {
    int root;    ///< a step of the scale
    bool isRich; ///< has its seventh
};

/// One player of the band
struct Player {
    std::string plays; ///< one of parts.cpp
    int instrument;    ///< of General MIDI, or one of its drums
    double loudness;   ///< against the others
    std::string form;  ///< a sign for every four bars, again and again: x plays, - rests
};

struct Style {
    std::string recipe;        ///< its lines in the table
    double bar;                ///< seconds
    std::vector<int> scale;    ///< half tones of its seven notes
    std::vector<int> tune;     ///< half tones of those that tunes use
    std::vector<Chord> chords; ///< one a bar
    std::vector<Player> players;
};

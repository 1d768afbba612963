#pragma once

#include "sounds/music/style.h"

#include <random>

// Heights count half tones, as in MIDI: 60 is the c in the middle of a piano.

struct Note {
    double start, end; ///< seconds
    int channel, height, loudness;
};

constexpr int drums = 9; ///< their channel in General MIDI

struct Bar {
    int number;
    double start; ///< seconds
    int root;     ///< for the bass, in any octave
    /// Three notes for all others, in any octave: a richer chord has its seventh here instead of its root.
    std::vector<int> chord;
};

/// What one player of the band writes down for a whole piece. Times are eighths of a bar.
class Part {
public:
    Part(const Style &itsStyle, const Player &itsPlayer, int itsKey, unsigned seed);

    /// Those in which the player doesn't rest
    std::vector<Bar> bars(double seconds) const;
    void play(const Bar &bar, double at, double length, int height, int louder = 0);
    void drum(const Bar &bar, double at, int louder = 0);
    /// Heights of the notes that tunes use, in any octave; the first is the one that all comes home to.
    std::vector<int> tuneNotes() const;
    int oneOf(int count) { return static_cast<int>(dice() % static_cast<unsigned>(count)); }

    std::vector<Note> notes;

private:
    int heightOf(int step) const;

    const Style &style;
    const Player &player;
    int key;
    std::mt19937 dice;
};

/// The height closest to the one wanted that is one of these notes, in whatever octave
int nearest(int wanted, const std::vector<int> &notes);
/// So many of these notes further up
int above(int height, const std::vector<int> &notes, int places = 1);

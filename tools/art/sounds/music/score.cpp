#include "sounds/music/score.h"

#include <algorithm>
#include <cmath>
#include <numbers>

static bool isOneOf(int height, const std::vector<int> &notes)
{
    return std::ranges::any_of(notes, [=](int note) { return (height - note) % 12 == 0; });
}

int nearest(int wanted, const std::vector<int> &notes)
{
    int away = 0;
    while (!isOneOf(wanted - away, notes) && !isOneOf(wanted + away, notes))
        ++away;
    return isOneOf(wanted - away, notes) ? wanted - away : wanted + away;
}

int above(int height, const std::vector<int> &notes, int places)
{
    while (places > 0)
        places -= isOneOf(++height, notes);
    return height;
}

Part::Part(const Style &itsStyle, const Player &itsPlayer, int itsKey, unsigned seed)
    : style(itsStyle), player(itsPlayer), key(itsKey), dice(seed)
{
}

int Part::heightOf(int step) const { return key + style.scale[step % 7] + 12 * (step / 7); }

std::vector<int> Part::tuneNotes() const
{
    std::vector<int> heights = style.tune;
    for (int &height : heights)
        height += key;
    return heights;
}

std::vector<Bar> Part::bars(double seconds) const
{
    std::vector<Bar> played;
    for (int i = 0; i * style.bar < seconds - 0.01; ++i) {
        if (player.form[i / 4 % player.form.size()] == '-')
            continue;
        const Chord &chord = style.chords[i % style.chords.size()];
        const int first = chord.root + (chord.isRich ? 2 : 0);
        played.push_back(
            {i, i * style.bar, heightOf(chord.root), {heightOf(first), heightOf(first + 2), heightOf(first + 4)}});
    }
    return played;
}

/// Nobody plays like a machine: notes come a little late, phrases of eight bars swell and fade.
void Part::play(const Bar &bar, double at, double length, int height, int louder)
{
    const double eighth = style.bar / 8, late = 0.001 * oneOf(15), phrase = (bar.number % 8 + at / 8) / 8;
    const double swell = 8 * std::sin(std::numbers::pi * phrase);
    const int loudness = 62 + louder + static_cast<int>(std::lround(swell)) + oneOf(7);
    const double start = bar.start + at * eighth + late;
    notes.push_back({start, start + length * eighth, 0, height, loudness});
}

void Part::drum(const Bar &bar, double at, int louder)
{
    play(bar, at, 2, player.instrument, louder);
    notes.back().channel = drums;
}

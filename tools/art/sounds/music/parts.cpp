#include "sounds/music/parts.h"

#include <algorithm>
#include <array>
#include <cstdlib>
#include <string_view>

namespace {

using Bars = std::vector<Bar>;
using Voices = std::array<int, 3>;

/// Close together
Voices voicesFrom(int lowest, const std::vector<int> &chord)
{
    const int first = nearest(lowest, chord);
    return {first, above(first, chord), above(first, chord, 2)};
}

/// Every voice moves as little as it can, without leaving the middle in the long run.
Voices leadOn(const Voices &before, const std::vector<int> &chord)
{
    const auto effort = [&](const Voices &voices) {
        int sum = std::abs(voices[1] - 61) / 3;
        for (std::size_t i = 0; i < voices.size(); ++i)
            sum += std::abs(voices[i] - before[i]);
        return sum;
    };
    Voices best = voicesFrom(before[0], chord);
    for (int lowest = 50; lowest < 66; ++lowest)
        best = std::ranges::min(best, voicesFrom(lowest, chord), {}, effort);
    return best;
}

void chords(Part &part, const Bars &bars)
{
    Voices voices{55, 60, 64};
    for (const Bar &bar : bars) {
        voices = leadOn(voices, bar.chord);
        for (const int height : voices)
            part.play(bar, 0, 7.9, height);
    }
}

/// The root; at the end of four bars the fifth leads on.
void bass(Part &part, const Bars &bars)
{
    for (const Bar &bar : bars) {
        const bool leadsOn = bar.number % 4 == 3;
        const int root = nearest(38, {bar.root});
        part.play(bar, 0, leadsOn ? 5.8 : 7.8, root);
        if (leadsOn)
            part.play(bar, 6, 1.8, nearest(root + 7, bar.chord) - 12, -8);
    }
}

/// Even steps under everything
void pulse(Part &part, const Bars &bars)
{
    for (const Bar &bar : bars)
        for (int i = 0; i < 8; ++i)
            part.play(bar, i, 0.7, i % 4 == 3 ? nearest(52, bar.chord) : nearest(45, {bar.root}), i % 4 ? -12 : 0);
}

/// A long note in every bar, never far from the last one
void line(Part &part, const Bars &bars)
{
    int height = 60;
    for (const Bar &bar : bars) {
        const int step = height > 66 ? -3 : height < 55 ? 3 : part.oneOf(2) ? 2 : -2;
        height = nearest(height + step, bar.chord);
        part.play(bar, 0, 7.6, height);
    }
}

// Below, a sign stands for an eighth: a digit begins a note, counted upwards from the lowest; a dot lets it sound on.

/// Notes of the chord one after the other. The figure stays, with another one at the end of four bars.
void figure(Part &part, const Bars &bars)
{
    constexpr std::string_view figures[] = {"0.2.1.3.", "0.1.2.31", "0..21...", "0.213.2.", "3.2.1.0.",
                                            "..0.2.3.", "02.13...", "0..1..2.", "0.3.2.1."};
    const std::string_view usual = figures[part.oneOf(std::size(figures))];
    const std::string_view last = figures[part.oneOf(std::size(figures))];
    for (const Bar &bar : bars)
        for (int i = 0; i < 8; ++i)
            if (const char sign = (bar.number % 4 == 3 ? last : usual)[i]; sign != '.')
                part.play(bar, i, 4, above(nearest(62, bar.chord), bar.chord, sign - '0'), i ? -6 - 3 * (i % 2) : 0);
}

/// Of horns
void call(Part &part, const Bars &bars)
{
    constexpr std::string_view signs = "0.012.1.";
    for (const Bar &bar : bars)
        for (int i = 0; i < 8; ++i)
            if (signs[i] != '.')
                part.play(bar, i, 0.9, above(nearest(58, bar.chord), bar.chord, signs[i] - '0'));
}

/// Two bars each
constexpr std::string_view motifs[] = {"2..34...2.......", "4.3.2...0.......", "0.2.3...4...3...", "..2.3.4.5.......",
                                       "4...2.3.1.......", "0...2...4..32...", "5..43...2...0...", "..4.2.1.2.......",
                                       "2...4.3.2.......", "..0.1.2.4...2..."};

/// The notes of one bar of a tune. Long ones and the first belong to the chord; the others never rub against it.
void singBar(Part &part, const Bar &bar, std::string_view signs, int home)
{
    const std::vector<int> notes = part.tuneNotes();
    const int lowest = nearest(home, {notes[0]});
    for (std::size_t i = 0; i < signs.size(); ++i) {
        if (signs[i] == '.')
            continue;
        const std::size_t length = std::min(signs.find_first_not_of('.', i + 1), signs.size()) - i;
        int height = above(lowest, notes, signs[i] - '0');
        if (i == 0 || length > 2 || nearest(height - 1, bar.chord) == height - 1)
            height = nearest(height, bar.chord);
        part.play(bar, double(i), double(length), height, i ? -5 : 0);
    }
}

/// Says something twice, then something else, and comes home: eight bars.
void sing(Part &part, const Bars &bars, int home)
{
    const int count = std::size(motifs), theme = part.oneOf(count), other = (theme + 1 + part.oneOf(count - 1)) % count;
    for (const Bar &bar : bars) {
        const int place = bar.number % 8;
        const std::string_view motif = motifs[place == 4 || place == 5 ? other : theme];
        singBar(part, bar, place == 7 ? "0......." : motif.substr(place % 2 * 8, 8), home);
    }
}
void tune(Part &part, const Bars &bars) { sing(part, bars, 71); }
void lowTune(Part &part, const Bars &bars) { sing(part, bars, 57); }

/// A roll, strong at first
void roll(Part &part, const Bars &bars)
{
    for (const Bar &bar : bars)
        for (const double at : {0., 3., 4., 6., 6.5, 7.})
            part.drum(bar, at, at > 0 ? -12 : 0);
}

void beat(Part &part, const Bars &bars)
{
    for (const Bar &bar : bars)
        part.drum(bar, 0);
}

} // namespace

const Parts &parts()
{
    static const Parts all = {{"chords", chords}, {"bass", bass}, {"pulse", pulse},      {"line", line},
                              {"figure", figure}, {"tune", tune}, {"low-tune", lowTune}, {"call", call},
                              {"roll", roll},     {"beat", beat}};
    return all;
}

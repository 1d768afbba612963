#include "sounds/studio.h"

#include "sounds/effects/effects.h"
#include "sounds/mixer.h"

#include <numeric>

/// Always the same for the same name
static unsigned seedOf(const std::string &name)
{
    return std::accumulate(name.begin(), name.end(), 7u, [](unsigned sum, char letter) { return sum * 31 + letter; });
}

static Stereo effect(const Sound &sound, const Layer &layer, unsigned seed)
{
    const bool isEndless = sound.loops && layer.length >= sound.seconds;
    const double overlap = isEndless ? 2 : 0; // begins while its own end dies away: no seam
    Samples made = effects().at(layer.what)({layer.length + overlap, layer.pitch, {std::mt19937(seed)}});
    fade(made, isEndless ? overlap : 0.002, isEndless ? overlap : 0.3 * layer.length);
    Stereo placed{0};
    placed.left = placed.right = made;
    const float side = (int(seed % 5) - 2) / 6.f; // a little to the left or the right
    for (std::size_t i = 0; i < made.size(); ++i)
        placed.left[i] *= 1 - side, placed.right[i] *= 1 + side;
    return inRoom(placed, 0.75);
}

Stereo record(const Sound &sound, const Styles &styles, Band &band)
{
    constexpr double music = -21, effects = -17; // decibels
    Stereo mixed(sound.seconds);
    unsigned seed = seedOf(sound.name);
    for (const Layer &layer : sound.layers) {
        const auto style = styles.find(layer.what);
        const Stereo played = style == styles.end() ? effect(sound, layer, ++seed)
                                                    : band.play(style->second, layer.length, int(layer.pitch), ++seed);
        mix(mixed, played, layer.start, layer.loudness, sound.loops);
    }
    if (!sound.loops)
        for (Samples *side : {&mixed.left, &mixed.right})
            fade(*side, 0, 0.15 * sound.seconds);
    level(mixed, sound.loops ? music : effects);
    return mixed;
}

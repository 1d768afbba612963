#include "sounds/mixer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace {

/// A filter with two steps of memory
struct Weighting {
    double b0, b1, b2, a1, a2, one = 0, two = 0;

    double operator()(double in)
    {
        const double out = b0 * in + one;
        one = b1 * in - a1 * out + two;
        two = b2 * in - a2 * out;
        return out;
    }
};

/// The head makes high notes louder.
Weighting head()
{
    const double k = std::tan(std::numbers::pi * 1681.97 / rate), high = std::pow(10, 4. / 20),
                 middle = std::sqrt(high);
    const double q = std::numbers::sqrt2, a0 = 1 + k * q + k * k;
    return {(high + middle * k * q + k * k) / a0, 2 * (k * k - high) / a0, (high - middle * k * q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k * q + k * k) / a0};
}

/// The ear hardly hears the lowest ones.
Weighting ear()
{
    const double k = std::tan(std::numbers::pi * 38.14 / rate), a0 = 1 + 2 * k + k * k;
    return {1, -2, 1, 2 * (k * k - 1) / a0, (1 - 2 * k + k * k) / a0};
}

/// The power of every tenth of a second
std::vector<double> powerOf(const Stereo &sound)
{
    constexpr std::size_t length = rate / 10;
    std::vector<double> power(sound.left.size() / length + 1);
    for (const Samples *side : {&sound.left, &sound.right}) {
        Weighting first = head(), second = ear();
        for (std::size_t i = 0; i < side->size(); ++i)
            power[i / length] += std::pow(second(first((*side)[i])), 2) / length;
    }
    return power;
}

double meanAbove(const std::vector<double> &power, double least)
{
    double sum = 0, count = 1e-9;
    for (const double part : power)
        if (part > least)
            sum += part, ++count;
    return sum / count;
}

/// In decibels, as the ear judges it: after ITU-R BS.1770. Silence in between doesn't count.
double loudnessOf(const Stereo &sound)
{
    const std::vector<double> power = powerOf(sound);
    const double mean = meanAbove(power, 1e-9);
    return 10 * std::log10(meanAbove(power, mean / 10) + 1e-12);
}

double gainTo(double loudness, const Stereo &sound) { return std::pow(10, (loudness - loudnessOf(sound)) / 20); }

} // namespace

void mix(Stereo &into, const Stereo &layer, double start, double loudness, bool loops)
{
    const double gain = loudness * gainTo(0, layer);
    const std::size_t first = std::size_t(start * rate), size = into.left.size();
    for (std::size_t i = 0; i < layer.left.size() && (loops || first + i < size); ++i) {
        into.left[(first + i) % size] += float(gain * layer.left[i]);
        into.right[(first + i) % size] += float(gain * layer.right[i]);
    }
}

void fade(Samples &samples, double in, double out)
{
    const double size = double(samples.size());
    for (std::size_t i = 0; i < samples.size(); ++i) {
        const double begun = (i + 0.5) / (in * rate + 1), left = (size - i - 0.5) / (out * rate + 1);
        samples[i] *= float(std::sqrt(std::min({1., begun, left})));
    }
}

Stereo inRoom(const Stereo &sound, double thrownBack)
{
    constexpr float heard = 0.1f;
    std::array<Samples, 8> ways; // from wall to wall and back, of different lengths
    std::array<float, 8> end{};
    for (std::size_t way = 0; const int length : {1031, 1327, 1523, 1871, 2053, 2311, 2657, 2903})
        ways[way++].resize(length);

    Stereo all = sound;
    const double dyingAway = 0.28 / (1 - thrownBack); // seconds
    for (Samples *side : {&all.left, &all.right})
        side->resize(side->size() + std::size_t(dyingAway * rate));
    for (std::size_t i = 0; i < all.left.size(); ++i) {
        float sum = 0;
        for (std::size_t way = 0; way < ways.size(); ++way) {
            end[way] += 0.5f * (ways[way][i % ways[way].size()] - end[way]); // walls swallow high notes
            sum += end[way];
        }
        for (std::size_t way = 0; way < ways.size(); ++way)
            ways[way][i % ways[way].size()] =
                (way % 2 ? all.right : all.left)[i] + float(thrownBack) * (end[way] - sum / 4);
        all.left[i] += heard * (end[0] + end[2] - end[4] - end[6]);
        all.right[i] += heard * (end[1] + end[3] - end[5] - end[7]);
    }
    return all;
}

void level(Stereo &sound, double loudness)
{
    constexpr double highest = 0.7; // the encoder goes beyond
    const double gain = gainTo(loudness, sound);
    for (Samples *side : {&sound.left, &sound.right})
        for (float &sample : *side)
            sample = float(highest * std::tanh(sample * gain / highest));
}

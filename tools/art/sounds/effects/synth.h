#pragma once

#include "sounds/samples.h"

#include <algorithm>
#include <cmath>
#include <numbers>

// What effects are made of

constexpr double tau = 2 * std::numbers::pi;

/// Lets through what lies below, or around, a frequency. A smaller width rings longer.
struct Filter {
    double low = 0, band = 0;

    double below(double in, double frequency, double width = 1)
    {
        feed(in, frequency, width);
        return low;
    }
    double around(double in, double frequency, double width = 0.3)
    {
        feed(in, frequency, width);
        return band * width;
    }

private:
    void feed(double in, double frequency, double width)
    {
        if (frequency != tunedTo) // the sine takes longer than all the rest
            factor = 2 * std::sin(std::numbers::pi * std::min(frequency, 9000.) / rate / 2);
        tunedTo = frequency;
        for (int twice = 0; twice < 2; ++twice) { // twice as fast keeps it stable
            low += factor * band;
            band += factor * (in - low - width * band);
        }
    }

    double tunedTo = -1, factor = 0;
};

/// A steady sound whose frequency may change from sample to sample
struct Tone {
    double phase = 0;

    double sine(double frequency)
    {
        phase += frequency / rate;
        return std::sin(tau * phase);
    }
    double saw(double frequency)
    {
        const double step = frequency / rate;
        phase += step - std::floor(phase + step);
        return 2 * phase - 1 + rounding(phase / step) - rounding((1 - phase) / step);
    }

private:
    /// Of the edge where the saw falls: a sharp one would sound of notes that nobody played.
    static double rounding(double steps) { return steps < 1 ? (1 - steps) * (1 - steps) : 0; }
};

inline double decay(double time, double length) { return std::exp(-time / length); }

/// Rises and falls while part goes from 0 to 1.
inline double arch(double part) { return std::sin(std::numbers::pi * std::clamp(part, 0., 1.)); }

/// Swings around 0, so many times a second.
inline double swing(double time, double often, double phase = 0) { return std::sin(tau * time * often + phase); }

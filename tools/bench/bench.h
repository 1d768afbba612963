#pragma once

#include <algorithm>
#include <array>
#include <chrono>
#include <span>

/// The usual time of one run in milliseconds: the middle one of several.
template <class Run> double usualTime(Run run)
{
    std::array<double, 9> times;
    for (double &time : times) {
        const auto start = std::chrono::steady_clock::now();
        run();
        time = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    }
    std::ranges::nth_element(times, times.begin() + times.size() / 2);
    return times[times.size() / 2];
}

void benchLanguages();
void benchNews();
void benchWar();
void benchSave();
/// Passes months without a window. Options: --turns, --seed, --mode, --difficulty, --scenario, --country, --news, --save FILE.
void benchWorld(std::span<char *> arguments);

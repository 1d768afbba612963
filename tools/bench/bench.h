#pragma once

#include <algorithm>
#include <array>
#include <chrono>
#include <span>

template <std::size_t count> double middle(std::array<double, count> values)
{
    std::ranges::nth_element(values, values.begin() + count / 2);
    return values[count / 2];
}

/// The usual time of one run in milliseconds: the middle one of several.
template <std::size_t runs = 9, class Run> double usualTime(Run run)
{
    std::array<double, runs> times;
    for (double &time : times) {
        const auto start = std::chrono::steady_clock::now();
        run();
        time = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
    }
    return middle(times);
}

void benchLanguages();
void benchNews();
void benchWar();
void benchSave();
void benchScreens();
void benchMap();
/// Passes months without a window. Options: --turns, --seed, --mode, --difficulty, --scenario, --country, --news,
/// --save FILE.
void benchWorld(std::span<char *> arguments);

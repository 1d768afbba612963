#pragma once

#include <algorithm>
#include <array>
#include <string_view>

/// A value for each difficulty, 1 (easy) to 5 (impossible). One outside them counts as the nearest.
template <class T, int hardest = 5> struct PerDifficulty {
    std::array<T, hardest> values;
    constexpr T operator[](int difficulty) const { return values[std::clamp(difficulty, 1, hardest) - 1]; }
};
/// The sixth is for warlike computer countries.
using PerTemper = PerDifficulty<int, 6>;

/// Numbers that several parts of the game share.
namespace Constants {

inline constexpr std::string_view GameVersionNum = "3.9.5";
/// A president is elected for so many months.
inline constexpr int electionTermTurns = 48;

} // namespace Constants

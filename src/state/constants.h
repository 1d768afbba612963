#pragma once

#include <array>
#include <string_view>

/// A value for each difficulty, 1 (easy) to 5 (impossible).
template <class T> struct PerDifficulty {
    std::array<T, 5> values;
    /// A difficulty outside 1 to 5 counts as the nearest one.
    constexpr T operator[](int difficulty) const
    {
        return values[difficulty < 1 ? 0 : difficulty > 5 ? 4 : difficulty - 1];
    }
};

/// A value for each difficulty and, sixth, for warlike computer countries.
struct PerTemper {
    std::array<int, 6> values;
    constexpr int operator[](int temper) const { return values[temper < 1 ? 0 : temper > 6 ? 5 : temper - 1]; }
};

/// Numbers that several parts of the game share.
namespace Constants {

inline constexpr std::string_view GameVersionNum = "3.9.5";
/// A president is elected for so many months.
inline constexpr int electionTermTurns = 48;

} // namespace Constants

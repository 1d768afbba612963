#pragma once

#include <cstdint>
#include <random>

/// Where every draw of the game comes from. Seeded from the system unless a test or a tool takes its place.
class RandomSource {
public:
    virtual ~RandomSource() = default;
    /// A uniform whole number from minimum to maximum, both included; minimum is below maximum.
    virtual std::int64_t integer(std::int64_t minimum, std::int64_t maximum) = 0;
    /// A uniform real number from minimum to maximum.
    virtual float real(float minimum, float maximum) = 0;
};

/// The same seed always gives the same draws, on every platform.
class SeededRandom : public RandomSource {
public:
    explicit SeededRandom(std::uint64_t seed) : engine(seed) {}
    std::int64_t integer(std::int64_t minimum, std::int64_t maximum) override;
    float real(float minimum, float maximum) override;

private:
    std::mt19937_64 engine;
};

/// The source in use.
RandomSource &randomSource();
/// Puts another source in place (nullptr: the system-seeded one) and gives back the one before.
RandomSource *useRandomSource(RandomSource *source);

/// A uniform whole number from minimum to maximum, both included. A maximum that is not above the minimum gives the
/// minimum without a draw.
std::int64_t drawBetween(std::int64_t minimum, std::int64_t maximum);
/// From 1 to the maximum, or to the largest 32-bit number.
std::int64_t drawUpTo(std::int64_t maximum);

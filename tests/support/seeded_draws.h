#pragma once

#include "platform/random.h"

/// While it lives, every draw comes from that seed.
class SeededDraws : public SeededRandom {
public:
    explicit SeededDraws(std::uint64_t seed) : SeededRandom(seed), before(useRandomSource(this)) {}
    ~SeededDraws() override { useRandomSource(before); }

private:
    RandomSource *before;
};

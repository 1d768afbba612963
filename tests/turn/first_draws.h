#pragma once

#include "platform/random.h"

#include <deque>

/// Plays the first draws as given; what follows from them, such as a battle, draws from a fixed seed.
class FirstDraws : public RandomSource {
public:
    FirstDraws(std::initializer_list<std::int64_t> first) : first(first), before(useRandomSource(this)) {}
    ~FirstDraws() override { useRandomSource(before); }
    std::int64_t integer(std::int64_t minimum, std::int64_t maximum) override
    {
        if (first.empty())
            return rest.integer(minimum, maximum);
        const std::int64_t draw = first.front();
        first.pop_front();
        return draw;
    }
    float real(float minimum, float maximum) override { return rest.real(minimum, maximum); }

private:
    std::deque<std::int64_t> first;
    SeededRandom rest{1};
    RandomSource *before;
};

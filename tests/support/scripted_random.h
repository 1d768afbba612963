#pragma once

#include "platform/random.h"

#include <gtest/gtest.h>

#include <deque>
#include <initializer_list>
#include <vector>

/// Plays given draws in order while it lives, and checks that each lies in the range asked for.
/// Draws left over at the end, or missing ones, fail the test.
class ScriptedRandom : public RandomSource {
public:
    ScriptedRandom(std::initializer_list<double> draws) : ScriptedRandom(std::vector<double>(draws)) {}
    explicit ScriptedRandom(const std::vector<double> &draws)
        : draws(draws.begin(), draws.end()), before(useRandomSource(this))
    {
    }
    ~ScriptedRandom() override
    {
        useRandomSource(before);
        EXPECT_TRUE(draws.empty()) << draws.size() << " scripted draws were not asked for";
    }
    std::int64_t integer(std::int64_t minimum, std::int64_t maximum) override
    {
        const auto draw = static_cast<std::int64_t>(next(static_cast<double>(minimum)));
        EXPECT_GE(draw, minimum);
        EXPECT_LE(draw, maximum);
        return draw;
    }
    float real(float minimum, float) override { return static_cast<float>(next(minimum)); }

private:
    double next(double fallback)
    {
        if (draws.empty()) {
            ADD_FAILURE() << "a draw that the script does not hold";
            return fallback;
        }
        const double draw = draws.front();
        draws.pop_front();
        return draw;
    }

    std::deque<double> draws;
    RandomSource *before;
};

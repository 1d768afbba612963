#pragma once

#include "platform/random.h"

#include <gtest/gtest.h>

#include <vector>

/// A draw from 1 (or from `minimum`) to `maximum` that gives `value`.
struct Draw {
    std::int64_t value, maximum;
    std::int64_t minimum = 1;
};

/// Plays these draws while it lives. The rules must ask for exactly them: their order and their bounds are checked.
class PlannedDraws : public RandomSource {
public:
    explicit PlannedDraws(std::vector<Draw> draws) : plan(std::move(draws)), before(useRandomSource(this)) {}
    ~PlannedDraws() override
    {
        useRandomSource(before);
        EXPECT_EQ(next, plan.size()) << "draws asked for, and draws planned";
    }
    std::int64_t integer(std::int64_t minimum, std::int64_t maximum) override
    {
        if (next++ >= plan.size()) {
            ADD_FAILURE() << "unplanned draw " << next << ": " << minimum << " to " << maximum;
            return minimum;
        }
        const Draw &draw = plan[next - 1];
        EXPECT_EQ(minimum, draw.minimum) << "draw " << next;
        EXPECT_EQ(maximum, draw.maximum) << "draw " << next;
        return draw.value;
    }
    float real(float minimum, float) override { return minimum; }

private:
    std::vector<Draw> plan;
    std::size_t next = 0;
    RandomSource *before;
};

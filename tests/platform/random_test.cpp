#include "platform/random.h"
#include "support/scripted_random.h"

#include <set>

TEST(Random, BothBoundsAreDrawnAndNothingBeyond)
{
    SeededRandom random(7);
    std::set<std::int64_t> seen;
    for (int i = 0; i < 1000; ++i)
        seen.insert(random.integer(-2, 3));
    EXPECT_EQ(seen, (std::set<std::int64_t>{-2, -1, 0, 1, 2, 3}));
}

TEST(Random, AnEmptyRangeGivesItsMinimumWithoutADraw)
{
    ScriptedRandom none{};
    EXPECT_EQ(drawBetween(1, 1), 1);
    EXPECT_EQ(drawBetween(5, 0), 5);
}

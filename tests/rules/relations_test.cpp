#include "rules/relations.h"

#include "support/scripted_random.h"

TEST(InitialRelations, ArePairsOfTheRegion)
{
    const LevelRange rivals{1, 2};
    const struct {
        int a, b, minimum, maximum;
    } cases[] = {{1, 31, 10, 10}, {1, 9, 9, 9},   {1, 12, 3, 5},  {1, 14, 4, 9},   {2, 3, 1, 2},
                 {46, 50, 7, 7},  {47, 50, 1, 2}, {43, 49, 1, 2}, {45, 46, 9, 10}, {40, 50, 5, 6}};
    for (const auto &c : cases)
        for (const int drawn : {c.minimum, c.maximum}) {
            SCOPED_TRACE(testing::Message() << c.a << " and " << c.b);
            const bool draws = c.minimum != c.maximum;
            const auto script = [&] { return draws ? ScriptedRandom{double(drawn)} : ScriptedRandom{}; };
            {
                const auto random = script();
                EXPECT_EQ(initialRelation(c.a, c.b, rivals), drawn);
            }
            const auto random = script();
            EXPECT_EQ(initialRelation(c.b, c.a, rivals), drawn);
        }
}

TEST(InitialRelations, HoldTheKnownNumberOfPairsOfEachKind)
{
    // The lowest and the highest level of every pair, with rivals at 1 and 2.
    struct Extreme : RandomSource {
        bool highest = false;
        std::int64_t integer(std::int64_t minimum, std::int64_t maximum) override
        {
            return highest ? maximum : minimum;
        }
        float real(float minimum, float) override { return minimum; }
    } extreme;
    RandomSource *before = useRandomSource(&extreme);
    int neutral = 0, friendly = 0, rivals = 0;
    for (int a = 1; a <= 50; ++a)
        for (int b = a + 1; b <= 50; ++b) {
            extreme.highest = false;
            const int lowest = initialRelation(a, b, {1, 2});
            extreme.highest = true;
            const int highest = initialRelation(a, b, {1, 2});
            neutral += lowest == 7 && highest == 7;
            friendly += lowest == 8 && highest == 9;
            rivals += lowest == 1 && highest == 2;
        }
    useRandomSource(before);
    EXPECT_EQ(neutral, 645);
    EXPECT_EQ(friendly, 362);
    EXPECT_EQ(rivals, 106);
}

TEST(InitialRelations, RivalsAreCloserToWarInHarderGames)
{
    const struct {
        int difficulty, mode, aggressiveness;
        LevelRange range;
    } cases[] = {{1, 1, 0, {5, 6}}, {2, 1, 0, {4, 5}}, {3, 1, 0, {3, 4}}, {5, 1, 0, {1, 2}}, {5, 8, 0, {4, 5}},
                 {1, 9, 1, {7, 8}}, {1, 9, 2, {6, 7}}, {1, 9, 3, {4, 6}}, {1, 9, 6, {2, 3}}, {4, 9, 1, {2, 3}}};
    for (const auto &c : cases)
        EXPECT_EQ(rivalRange(c.difficulty, c.mode, c.aggressiveness), c.range)
            << c.difficulty << " " << c.mode << " " << c.aggressiveness;
}

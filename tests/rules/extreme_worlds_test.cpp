#include "platform/random.h"
#include "rules/full_scale_attack.h"
#include "rules/war.h"

#include <gtest/gtest.h>

/// A country with extreme stocks, levels and relations.
static Country extremeCountry(RandomSource &random)
{
    const auto pick = [&](std::initializer_list<int> values) {
        return values.begin()[random.integer(0, static_cast<std::int64_t>(values.size()) - 1)];
    };
    Country country;
    const int stock = pick({0, 1, 10'000'000}), level = pick({0, 1, 90, 10'000'000});
    const bool mixed = pick({0, 1});
#define CELL(type, name)                                                                                               \
    country.name = std::string_view(#name).starts_with("Tech") ? mixed ? pick({0, 1, 90}) : level                      \
                                                               : mixed ? pick({0, 1, 10'000'000}) : stock;
    COUNTRY_CELLS(CELL)
#undef CELL
    country.Money = pick({0, 1, 999'999'999});
    country.Generals = static_cast<int>(random.integer(0, 24));
    return country;
}

/// No count but the attacker's money is negative, and the units that are gone were reported as lost.
static void expectSound(const Country &before, const Country &after, const Losses &lost, bool attacker)
{
    const i64 cells[] = {
#define CELL(type, name) after.name,
        COUNTRY_CELLS(CELL)
#undef CELL
    };
    for (int at = attacker ? cell::Civilians : cell::Money; at < cell::count; ++at)
        if (cells[at] < 0)
            ADD_FAILURE() << "cell " << at << " is " << cells[at];
#define KEPT(name) EXPECT_EQ(before.name, after.name + lost.name) << #name;
    KEPT(APCs) KEPT(Tanks) KEPT(Robots) KEPT(Artillery) KEPT(AntiAir) KEPT(Helicopters) KEPT(UAVs) KEPT(Jets)
    KEPT(Ships) KEPT(Submarines) KEPT(AircraftCarriers)
#undef KEPT
}

TEST(ExtremeWorlds, SurviveEveryWarOperation)
{
    SeededRandom random(11);
    RandomSource *before = useRandomSource(&random);
    for (int world = 0; world < 1000; ++world) {
        const Country X = extremeCountry(random), Y = extremeCountry(random);
        const int landY = static_cast<int>(random.integer(0, 50'000'000));
        for (int operation = 1; operation <= 140; ++operation) {
            SCOPED_TRACE(operation);
            const WarResult result = WarOP(X, Y, {operation, world % 2 ? 3 : 1, X.BallisticMissiles, landY});
            expectSound(X, result.X, result.war.lostX, true);
            expectSound(Y, result.Y, result.war.lostY, false);
        }
        const WarResult battle = FullScaleAttack({X, landY}, {Y, landY}, world % 2);
        expectSound(X, battle.X, battle.war.lostX, true);
        expectSound(Y, battle.Y, battle.war.lostY, false);
    }
    useRandomSource(before);
}

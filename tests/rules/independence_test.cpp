#include "rules/independence.h"

#include "state/names.h"
#include "support/world.h"

namespace {

struct IndependenceTest : testing::Test, TestWorld {
    IndependenceTest() { addAll(); }
};

} // namespace

TEST_F(IndependenceTest, AFreedCountryIsNeutralToAllWhoAreFree)
{
    constexpr int liberator = 12, freed = 7, enemy = 20, held = 30, freeAgain = 31;
    h.updateScenarioData(held, 1012);
    relate(freed, enemy, level::war);
    h.db.getRelationsDataID(held)->RelationsCountryData.set(freed, level::hostile);
    h.db.getRelationsDataID(freed)->RelationsCountryData.set(freeAgain, 1009);
    h.activateBordersFix = false;
    letGo(h, liberator, freed);
    EXPECT_TRUE(h.activateBordersFix) << "battles of the month need the new borders";
    EXPECT_EQ(relation(enemy, freed), level::neutral);
    EXPECT_EQ(relation(freed, enemy), level::neutral);
    EXPECT_EQ(relation(freed, liberator), level::alliance);
    EXPECT_EQ(relation(freed, held), 1012);
    EXPECT_EQ(relation(held, freed), level::hostile);
    EXPECT_EQ(relation(freed, freeAgain), level::neutral) << "it would look held for ever";
    EXPECT_EQ(relation(freed, freed), level::itself);
}

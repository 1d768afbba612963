#include "ui/multiplayer/world_facts.h"

#include "ui/screen_test.h"

using namespace testing;

/// "Turn time: 6 hours", as the player reads it.
static std::vector<std::string> read(const std::vector<Row> &facts)
{
    std::vector<std::string> lines;
    for (const Row &fact : facts)
        lines.push_back(fact.title + ": " + fact.cells[0].value);
    return lines;
}

TEST_F(ScreenTest, AWorldsFactsSayWhatWasChosen)
{
    game.language.setGlobalLanguageVariable(1);
    TblMultiplayerWorlds world{.worldAIAggressiveness = 1, .worldTurnTime = 9, .worldWinConditions = 2, .worldPassword = 1};
    EXPECT_THAT(read(worldFacts(world)),
                ElementsAre("Computer aggressiveness: Peaceful", "Turn time: 6 hours",
                            "Win condition: Countries to conquer: 5", "Nuclear, biological, chemical warheads: Allowed",
                            "United Nations: Active", "Password: Active"));
    world = {.worldTurnTime = 12, .worldScenario = 1, .worldWinConditions = 7, .worldRemoveWMD = 2,
             .worldRemoveUnitedNations = 2, .gameStarted = 1};
    EXPECT_THAT(read(worldFacts(world)), IsSupersetOf({"Turn time: 2 days", "Win condition: Months: 24 - highest score wins",
                                                       "United Nations: Inactive"}));
    EXPECT_THAT(read(worldFacts(world)), Each(Not(StartsWith("Password"))));
}

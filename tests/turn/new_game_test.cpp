#include "state/border_row.h"
#include "support/scripted_random.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/new_game.h"
#include "turn/turn.h"

namespace {

/// A game on a scenario of one's own.
struct CustomScenarioGame : testing::Test {
    static constexpr int own = 9;
    SeededDraws draws{1};
    TestWorld world;
    Vantor_Handler &h = world.h;

    CustomScenarioGame()
    {
        h.typeOfGamePlaying = h.selectedModeDone = h.selectedDifficultyDone = 1;
        h.selectedCountryDone = own;
        h.gameScenario = 100;
        h.alliancesNumber = h.relationsNumber = 1;
    }
    void relate(int group, int type, int target, const std::vector<int> &members)
    {
        h.relationGroup[group].type = type;
        h.relationGroup[group].target = target;
        h.relationGroup[group].members.fill(members);
    }
    void letHold(int group, int target, const std::vector<int> &members)
    {
        relate(group, 1000 + target, target, members);
    }
    void begin()
    {
        prepareNewGame(h);
        buildNewGame(h);
    }
    i64 civilians(int country) { return countryOf(h, country).Civilians; }
    static i64 atFirst(int country) { return CountryData(country).cells[cell::Civilians]; }
};

} // namespace

TEST_F(CustomScenarioGame, decidesWhoStandsWhere)
{
    constexpr int held = 22;
    h.alliance[5].type = 1;
    h.alliance[5].members.fill({5, 7});
    h.alliance[1].members.fill({30, 31});
    letHold(1, own, {held});
    relate(2, level::war, 5, {held, 6});
    begin();
    EXPECT_EQ(world.relation(5, 7), level::alliance) << "alliances beyond the chosen number count, too";
    EXPECT_EQ(world.relation(31, 30), level::peace);
    EXPECT_EQ(world.relation(6, 5), level::war);
    EXPECT_EQ(world.relation(5, held), 1000 + own) << "a held country has no wars of its own";
    EXPECT_EQ(civilians(own), atFirst(own) + atFirst(held));
    EXPECT_EQ(civilians(held), 0);
    EXPECT_EQ(BorderRow(h.db.getBorderDataByPlayerID(own)->BorderData).Country[held], 1);
}

TEST(NewGame, aSpectatorSeesOneOfEightConflicts)
{
    TestWorld world;
    world.h.addSandBoxInformation();
    world.h.selectedModeDone = mode::spectator;
    for (const auto &[drawn, scenario] : {std::pair{1, 7}, {100, 7}, {101, 9}, {700, 21}, {701, 24}, {801, 24}}) {
        const ScriptedRandom draws{double(drawn)};
        setRulesOfMode(world.h);
        EXPECT_EQ(world.h.gameScenario, scenario) << drawn;
    }
}

TEST_F(CustomScenarioGame, losesNobodyBeforeTheFirstMonth)
{
    letHold(1, 20, {own});
    letHold(2, 6, {5});
    letHold(3, 5, {6});
    letHold(4, 31, {30});
    letHold(5, 32, {31});
    letHold(6, 30, {33});
    relate(7, 0, 40, {41, own});
    begin();
    const auto holder = [this](int country) { return world.relation(1, country) - 1000; };
    EXPECT_EQ(world.relation(own, own), level::itself) << "the player's own country";
    EXPECT_EQ(holder(5), 6);
    EXPECT_EQ(world.relation(6, 6), level::itself) << "of two that hold each other one stands";
    for (const int link : {30, 31, 33})
        EXPECT_EQ(holder(link), 32) << "a chain ends at the only one who stands";
    EXPECT_EQ(civilians(32), atFirst(30) + atFirst(31) + atFirst(32) + atFirst(33));
    for (int a = 1; a <= countries; ++a)
        for (int b = 1; b <= countries; ++b)
            EXPECT_NE(world.relation(a, b), 0) << a << " and " << b;

    for (int month = 1; month <= 12; ++month) {
        beginPass(h);
        moveWorld(h);
    }
    EXPECT_EQ(countryOf(h, own).TurnPass, 13);
}

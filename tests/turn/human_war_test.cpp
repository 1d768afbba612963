#include "rules/borders.h"
#include "rules/independence.h"
#include "rules/war_orders.h"
#include "state/messages.h"
#include "state/rows.h"
#include "support/seeded_draws.h"
#include "support/world.h"
#include "turn/new_game.h"
#include "turn/repair.h"
#include "turn/turn.h"

// What a human's orders lead to in the months after.

namespace {

constexpr int player = 45, enemy = 15, overseas = 39;

struct HumanWar : testing::Test, TestWorld {
    const SeededDraws draws{5};

    HumanWar()
    {
        h.typeOfGamePlaying = 1;
        h.selectedModeDone = mode::classic;
        h.selectedDifficultyDone = 1;
        h.selectedCountryDone = player;
        h.resetCustomParameters();
        prepareNewGame(h);
        buildNewGame(h);
    }

    void pass()
    {
        beginPass(h);
        moveWorld(h);
        saves.Save();
    }
    int give(const WarOrder &order)
    {
        const int refusal = whyNot(h, order);
        EXPECT_EQ(refusal, message::none);
        return refusal ? refusal : carryOut(h, order).message;
    }
};

} // namespace

TEST_F(HumanWar, ACountryThatAStrikeHasEmptiedIsLostForGood)
{
    change(h, player, [](Country &c) { c.TechBallistic = 1, c.TechNuclearWarHead = 50, c.BallisticMissiles = 5000; });
    change(h, enemy, [](Country &c) { c.Civilians = 1000, c.AntiBallisticMissiles = c.TechEnergy = 0; });
    relate(player, enemy, level::war);
    EXPECT_EQ(give({player, enemy, operation::nuclearMissiles, 5000}), message::none);
    const auto expectLost = [](Vantor_Handler &game) {
        for (int country = 1; country <= countries; ++country)
            EXPECT_EQ(::relation(game, country, enemy), loss::nobodyLeft) << country;
    };
    expectLost(h);
    EXPECT_TRUE(h.updateMapUI);
    pass();
    expectLost(h);

    SaveManager stored(folder.path);
    Vantor_Handler *const running = std::exchange(Vantor_Handler::Instance, nullptr);
    {
        Vantor_Handler restarted(stored);
        expectLost(restarted);
    }
    Vantor_Handler::Instance = running;
}

TEST_F(HumanWar, AFreedCountryTakesItsNeighboursAlong)
{
    markLost(h, enemy, 1000 + player);
    repairBorders(h);
    const auto bordersOnKuwait = [&] { return bordersOf(h, player).Country[country::kuwait]; };
    EXPECT_EQ(bordersOnKuwait(), 1);
    letGo(h, player, enemy);
    pass();
    EXPECT_EQ(bordersOnKuwait(), 0) << "the month's battles need the new borders";
}

TEST_F(HumanWar, ALandingIsSuppliedFoughtAndEnded)
{
    change(h, player, [](Country &c) { c.TechSeaInvasionOption = 5, c.Troops = c.Reserves = 2'000'000; });
    relate(player, overseas, level::hostile);
    EXPECT_EQ(give({player, overseas, operation::seaInvasion}), message::seaInvasionBegun);
    EXPECT_EQ(relation(overseas, player), level::war);
    EXPECT_EQ(whyNot(h, {player, overseas, operation::endSeaInvasion}), message::actedAlready) << "not this month";

    pass();
    int battle = 0;
    for (const TblWarNews &news : saves.game().tblWarNews)
        if (news.PrimaryWPlayerID == player && news.TargetWPlayerID == overseas)
            battle = news.WarType;
    EXPECT_EQ(battle, operation::seaInvasion);
    const auto landed = [&] {
        for (const Front &front : frontsOf(h, player))
            if (front.country == overseas)
                return front.forces.Troops;
        return i64{-1};
    };
    const i64 home = countryOf(h, player).Troops, there = landed();
    EXPECT_GT(there, 0);
    EXPECT_EQ(give({player, overseas, operation::endSeaInvasion}), message::seaInvasionEnded);
    EXPECT_EQ(countryOf(h, player).Troops, home + there);
    EXPECT_EQ(landed(), -1);
}

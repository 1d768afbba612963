#include "rules/war_orders.h"
#include "state/border_row.h"
#include "state/messages.h"
#include "support/world.h"
#include "turn/first_draws.h"
#include "turn/steps.h"

namespace {

constexpr int attacker = 15, defender = 14, held = 20, third = 40;

struct FrontWorld : TestWorld {
    FirstDraws draws{};

    FrontWorld()
    {
        addAll();
        h.CheckActivePlayer.fill(1);
        for (const int id : {attacker, defender})
            country(id, [](Country &c) {
                c = {.PlayerID = c.PlayerID,
                     .Land = c.Land,
                     .Mode = 1,
                     .Money = 1000,
                     .Civilians = 10'000,
                     .TechTroops = 1};
            });
        relate(attacker, defender, 1);
    }
    BorderRow borders(int id) { return BorderRow(h.db.getBorderDataByPlayerID(id)->BorderData); }
    void place(int id, int facing, const LandForces &forces, bool border = true)
    {
        BorderRow row = borders(id);
        row.Country[facing] = border;
        row.Troops[facing] = static_cast<int>(forces.Troops);
        row.Tanks[facing] = forces.Tanks;
        h.updateBordersDataAfterWar(id, row);
    }
    Country now(int id) { return countryOf(h, id); }
    std::size_t battles() { return h.db.getWarNews().size(); }
};

TEST(PassTurnTotalWarsStart, NeighboursFightOnceAMonth)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 50'000});
    world.place(defender, attacker, {.Troops = 50'000});
    PassTurnTotalWarsStart(world.h, attacker);
    PassTurnTotalWarsStart(world.h, defender);
    ASSERT_EQ(world.battles(), 1u);
    const TblWarNews news = world.h.db.getWarNews()[0];
    EXPECT_EQ(news.WarType, 100);
    EXPECT_EQ(news.WarBattleData.size(), 27u);
    const i64 captured = news.WarBattleData[25] + news.WarBattleData[26];
    EXPECT_EQ(world.h.db.GetPoWCount(defender, attacker) + world.h.db.GetPoWCount(attacker, defender), captured);
    EXPECT_EQ(world.borders(attacker).Troops[defender] + news.WarBattleData[0] + news.WarBattleData[25], 50'000);
    EXPECT_EQ(world.borders(defender).Troops[attacker] + news.WarBattleData[1] + news.WarBattleData[26], 50'000);
}

TEST(PassTurnTotalWarsStart, ADefenderWithoutAFrontMarchesThere)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 100});
    world.country(attacker, [](Country &c) { c.Reserves = 200'000; }); // too many to be conquered
    world.country(defender, [](Country &c) { c.Troops = 50'000, c.Tanks = 10; });
    PassTurnTotalWarsStart(world.h, attacker);
    EXPECT_EQ(world.now(defender).Troops, 0);
    EXPECT_GT(world.borders(defender).Troops[attacker], 40'000);
}

TEST(PassTurnTotalWarsStart, AHumanWhoWasAttackedFromConqueredLandCanSendMoreForcesThere)
{
    FrontWorld world;
    world.play(defender);
    world.place(attacker, defender, {.Troops = 100});
    world.country(attacker, [](Country &c) { c.Reserves = 200'000; });
    world.country(defender, [](Country &c) { c.Troops = 50'000; });
    PassTurnTotalWarsStart(world.h, attacker);
    world.country(defender, [](Country &c) { c.Troops = 20'000; });
    EXPECT_EQ(whyNot(world.h, WarOrder{defender, attacker, operation::moveTroops}), message::none);
}

TEST(PassTurnTotalWarsStart, AgainstALandingTheDefenderFightsAtHome)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 100}, false);
    world.place(defender, attacker, {.Troops = 300, .Tanks = 2}, false); // it has landed there, too
    world.country(defender, [](Country &c) { c.Troops = 50'000; });
    world.h.db.getInvadeData(attacker)->InvadeData.set(defender, 1);
    PassTurnTotalWarsStart(world.h, attacker);
    ASSERT_EQ(world.battles(), 1u);
    EXPECT_EQ(world.h.db.getWarNews()[0].WarType, 129);
    EXPECT_GT(world.now(defender).Troops, 40'000);
    EXPECT_EQ(world.borders(defender).forces(attacker), (LandForces{.Troops = 300, .Tanks = 2}));
}

TEST(PassTurnTotalWarsStart, AConquestHandsEverythingOver)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 500'000});
    world.place(defender, attacker, {.Troops = 10});
    world.country(held, [](Country &c) { c.Civilians = 0; });
    for (int id = 1; id <= countries; ++id)
        world.h.db.getRelationsDataID(id)->RelationsCountryData.set(held, 1000 + defender);
    world.h.db.UpdatePoW(defender, attacker, 30);
    world.h.db.UpdatePoW(defender, third, 40);
    world.h.db.UpdatePoW(attacker, defender, 50);
    const i64 thirdTroops = world.now(third).Troops;
    world.play(attacker);

    PassTurnTotalWarsStart(world.h, attacker);
    const Country winner = world.now(attacker), loser = world.now(defender);
    for (const int lost : {defender, held})
        for (int id = 1; id <= countries; ++id)
            ASSERT_EQ(world.relation(id, lost), 1000 + attacker) << id;
    EXPECT_EQ(world.h.CheckActivePlayer[defender], 0);
    EXPECT_EQ(loser.Civilians + loser.Money, 0);
    EXPECT_EQ(winner.Money, 1050);
    EXPECT_GE(winner.Civilians + winner.Rebels, 20'050); // its own, the conquered and the prisoners
    EXPECT_GT(winner.Rebels, 0);
    const auto news = world.h.db.generalNewsOf(attacker);
    ASSERT_EQ(news.size(), 1u);
    EXPECT_EQ(news[0].NewsType, generalNews::civiliansJoinedRebels);
    EXPECT_EQ(news[0].NewsData, winner.Rebels);
    EXPECT_EQ(winner.Score, 1000);
    EXPECT_GT(winner.Troops, 400'000); // the army is home
    EXPECT_EQ(world.borders(attacker).forces(defender), LandForces());
    EXPECT_EQ(world.now(third).Troops, thirdTroops + 40);
    EXPECT_TRUE(world.h.db.GetRecordsByHolder(defender).empty());
    EXPECT_TRUE(world.h.db.GetRecordsByOrigin(defender).empty());
    EXPECT_EQ(world.borders(attacker).Country[1], 1); // a neighbour of the conquered country
}

TEST(PassTurnTotalWarsStart, AnAttackerMayLoseItsCountry)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 10});
    world.place(defender, attacker, {.Troops = 500'000});
    world.country(attacker, [](Country &c) { c.Score = 300; });
    world.play(attacker);
    PassTurnTotalWarsStart(world.h, attacker);
    EXPECT_EQ(world.relation(attacker, attacker), 1000 + defender);
    EXPECT_EQ(world.now(attacker).Score, 0);
    EXPECT_GT(world.now(defender).Troops, 400'000);
}

TEST(PassTurnTotalWarsStart, OfSeveralHumansTheWinnerGainsPointsAndTheLoserLosesThem)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 500'000});
    for (const int id : {attacker, defender})
        world.country(id, [](Country &c) { c.Score = 3000; });
    world.h.typeOfGamePlaying = gameKind::hotSeat;
    world.h.countrySelect[1] = defender;
    world.h.countrySelect[2] = attacker;
    PassTurnTotalWarsStart(world.h, attacker);
    EXPECT_EQ(world.now(attacker).Score, 4000);
    EXPECT_EQ(world.now(defender).Score, 2000);
}

TEST(PassTurnTotalWarsStart, PeaceAndTwoWarsOverseasStayQuiet)
{
    FrontWorld world;
    world.place(attacker, defender, {.Troops = 10'000}, false);
    world.place(attacker, third, {.Troops = 10'000}, false);
    world.relate(attacker, third, 1);
    for (const int enemy : {defender, third})
        world.h.db.getInvadeData(attacker)->InvadeData.set(enemy, 1);
    PassTurnTotalWarsStart(world.h, attacker);
    EXPECT_EQ(world.battles(), 0u);
}

} // namespace

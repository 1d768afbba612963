#include "platform/random.h"
#include "rules/spy_orders.h"
#include "state/messages.h"
#include "state/rows.h"
#include "state/save_text.h"
#include "support/scripted_random.h"
#include "support/world.h"

namespace {

constexpr int X = 9, Y = 12, third = 20;

struct SpyCentre : TestWorld {
    SpyCentre()
    {
        addAll();
        country(X, [](Country &c) {
            c.Money = 1000, c.Score = 100, c.UAVs = 1, c.Rebels = 5000, c.TechEspionage = 5, c.TurnPass = 9;
        });
        country(Y, [](Country &c) {
            c.Money = 1000, c.Jets = c.BallisticMissiles = 20, c.TechCounterEspionage = 5, c.Troops = 50'000;
            c.TechEducation = c.TechScience = c.TechIndustry = c.TechMilitaryIndustry = c.TechEspionage = 9;
            c.TechNuclearWarHead = 9;
        });
    }
    Country now(int id) { return countryOf(h, id); }
};

struct Refusal {
    int mission, target;
    int refusal;
    int money = 1000;
    void (*change)(SpyCentre &) = [](SpyCentre &) {};
};
template <auto protection> void guarded(SpyCentre &centre)
{
    centre.country(Y, [](Country &c) { c.*protection = 1; });
}
void spiedOn(SpyCentre &centre) { centre.h.db.getSpyOPID(X)->SpyCIDData.set(Y, 1); }

const Refusal refusals[] = {
    {0, Y, message::chooseMission},
    {mission::spyOnForces, 0, message::chooseMissionTarget},
    {mission::infiltrateRebels, 0, message::none},
    {19, Y, message::notEnoughMoney},
    {mission::spyOnForces, Y, message::notEnoughMoney, 24},
    {mission::spyOnForces, Y, message::none, 25},
    {mission::droneFlight, Y, message::notEnoughMoney, 0},
    {mission::launchSatellite, Y, message::protectedByBlackout, 1000, guarded<&Country::TechBlackout>},
    {mission::droneFlight, Y, message::protectedByBlackout, 1000, guarded<&Country::TechBlackout>},
    {mission::killLeader, Y, message::protectedByBodyguards, 1000, guarded<&Country::TechUzbekGuards>},
    {mission::stealMoney, Y, message::protectedByBankVault, 1000, guarded<&Country::TechSafeBank>},
    {mission::spyOnForces, Y, message::none, 1000, guarded<&Country::TechSafeBank>},
    {mission::droneFlight, Y, message::notSoMany, 1000,
     [](SpyCentre &centre) { centre.country(X, [](Country &c) { c.UAVs = 0; }); }},
    {mission::spyOnForces, Y, message::actedAlready, 1000, spiedOn},
    {mission::launchSatellite, Y, message::actedAlready, 1000, spiedOn},
};

} // namespace

TEST(SpyOrders, ARefusalSaysWhyAndChangesNothing)
{
    for (const Refusal &order : refusals) {
        SCOPED_TRACE("mission " + std::to_string(order.mission) + ", message " + std::to_string(order.refusal));
        SpyCentre centre;
        centre.country(X, [&](Country &c) { c.Money = order.money; });
        order.change(centre);
        const std::string before = toText(centre.saves.game());
        EXPECT_EQ(whyNot(centre.h, {X, order.target, order.mission}), order.refusal);
        EXPECT_EQ(toText(centre.saves.game()), before);
    }
}

TEST(SpyOrders, EveryMissionCostsItsPriceAndIsReportedAsStored)
{
    for (const SpyMission &offered : allMissions())
        for (const bool won : {true, false}) {
            const int mission = offered.id;
            if (mission == mission::launchSatellite || mission == mission::droneFlight)
                continue;
            SCOPED_TRACE(std::to_string(mission) + (won ? " won" : " lost"));
            SpyCentre centre;
            centre.country(X, [&](Country &c) { c.TechEspionage = won ? 105 : 5; });
            struct Draws : RandomSource { // the best luck, or the worst
                explicit Draws(bool won) : won(won) {}
                std::int64_t integer(std::int64_t minimum, std::int64_t maximum) override
                {
                    return won ? minimum : maximum;
                }
                float real(float minimum, float) override { return minimum; }
                bool won;
            } draws(won);
            RandomSource *const before = useRandomSource(&draws);
            const SpyReport report = carryOut(centre.h, {X, Y, mission});
            useRandomSource(before);

            const int stolen = mission == mission::stealMoney && won ? 100 : 0;
            EXPECT_EQ(centre.now(X).Money, 1000 - CheckSpyMissionCost(mission) + stolen);
            ASSERT_EQ(centre.saves.game().tblSpyNews.size(), 1u);
            EXPECT_EQ(knowsForces(centre.h, X, Y), won && mission == mission::spyOnForces);
            const TblSpyNews &row = centre.saves.game().tblSpyNews[0];
            EXPECT_EQ(report.outcome == offered.success || report.outcome == spyResult::otherTechnologySeen, won);
            EXPECT_EQ(row.SpyOPData, report.outcome);
            EXPECT_EQ(row.SpyTurnNumber, 9);
            EXPECT_EQ(row.SpyArray, spyNewsData(report));
            EXPECT_EQ(report.Y.PlayerID, row.TargetSPlayerID);
            EXPECT_EQ(spyReportFrom(row).lostY, report.lostY);
            const bool atHome = mission == mission::infiltrateRebels;
            EXPECT_EQ(row.TargetSPlayerID, atHome ? X : Y);
            EXPECT_EQ(centre.h.db.getSpyOPID(X)->SpyCIDData[Y], !atHome);
            EXPECT_EQ(CheckSpyImage(report.outcome).empty(), report.outcome == 50) << report.outcome;
            change(centre.h, X, [](Country &country) { ++country.TurnPass; });
            EXPECT_FALSE(knowsForces(centre.h, X, Y)) << "the news of several humans last longer";
        }
}

TEST(SpyOrders, WhatASuccessChangesElsewhere)
{
    SpyCentre centre;
    centre.country(X, [](Country &c) { c.TechEspionage = 105; });
    centre.relate(Y, third, level::alliance);
    centre.h.typeOfGamePlaying = gameKind::hotSeat;
    centre.h.countrySelect[1] = third;
    {
        const ScriptedRandom draws{1, 3, 5 * third};
        const SpyReport report = carryOut(centre.h, {X, Y, mission::frameCountry});
        EXPECT_EQ(report.amount, third);
    }
    EXPECT_EQ(centre.relation(Y, third), 7);
    EXPECT_EQ(centre.relation(third, Y), 7);
    EXPECT_EQ(centre.h.db.getRelationsNewsByCountryID(third).size(), 1u) << "a human has lost an ally";
    centre.country(X, [](Country &c) { c.Money = 1000; });
    {
        const ScriptedRandom draws{1};
        carryOut(centre.h, {X, Y, mission::rigElections});
    }
    EXPECT_EQ(centre.relation(X, Y), level::alliance);
    EXPECT_EQ(centre.relation(Y, X), level::alliance);
    {
        const ScriptedRandom draws{1};
        carryOut(centre.h, {X, third, mission::killLeader});
    }
    for (int country = 1; country <= countries; ++country)
        EXPECT_EQ(centre.relation(country, third), loss::leaderKilled) << country;
}

TEST(SpyOrders, AFlightSeesTheBordersOrIsStopped)
{
    const struct {
        int drones, antiAirUnits, antiAir, general, chance;
    } cases[] = {{5, 0, 9, 0, 100}, {5, 1, 4, 0, 30}, {9, 1, 0, 0, 100}, {5, 1, 5, 0, 0},
                 {5, 1, 9, 0, 0},   {5, 1, 5, 21, 3}, {5, 1, 9, 22, 5}};
    for (const auto &[drones, antiAirUnits, antiAir, general, chance] : cases)
        EXPECT_EQ(
            flightChance({.TechUAVs = drones, .Generals = general}, {.AntiAir = antiAirUnits, .TechAntiAir = antiAir}),
            chance);

    for (const bool seen : {true, false}) {
        SpyCentre centre;
        centre.country(X, [](Country &c) { c.TechUAVs = 2; });
        centre.country(Y, [](Country &c) { c.AntiAir = c.TechAntiAir = 1; });
        const ScriptedRandom draws{seen ? 30.0 : 31.0};
        const SpyReport report = carryOut(centre.h, {X, Y, mission::droneFlight});
        EXPECT_EQ(report.outcome, seen ? 30 : 31);
        EXPECT_EQ(report.Y.PlayerID, Y);
        EXPECT_EQ(centre.now(X).UAVs, seen ? 1 : 0);
        EXPECT_EQ(centre.now(X).Money, 999);
        EXPECT_EQ(whyNot(centre.h, {X, Y, mission::launchSatellite}), message::none) << "a flight isn't a mission";
    }
}

TEST(SpyOrders, WhatASatelliteSawIsKnownForTheMonthWhoeverFollows)
{
    SpyCentre centre;
    carryOut(centre.h, {X, Y, mission::launchSatellite});
    EXPECT_TRUE(knowsForces(centre.h, X, Y));
    EXPECT_FALSE(knowsForces(centre.h, X, third));
    EXPECT_EQ(centre.h.db.getSpyOPID(X)->SpyCIDData[Y], 0);
    EXPECT_EQ(whyNot(centre.h, {X, Y, mission::stealMoney}), message::none) << "a photo isn't a mission";
    carryOut(centre.h, {X, Y, mission::stealMoney});
    EXPECT_TRUE(knowsForces(centre.h, X, Y));
    EXPECT_EQ(whyNot(centre.h, {X, Y, mission::launchSatellite}), message::actedAlready);
}

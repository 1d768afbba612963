#include "rules/spy_orders.h"

#include "platform/random.h"
#include "rules/choices.h"
#include "rules/diplomacy.h"
#include "rules/generals.h"
#include "rules/losing.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/messages.h"
#include "state/rows.h"

/// The target blames a country it gets on with. With nobody to blame the mission has failed. A human who loses an ally
/// by it reads so.
static void frame(World &world, const SpyOrder &order, SpyReport &report, int framedBelow)
{
    if (report.outcome != spyResult::countryFramed)
        return;
    const int framed = selectRandomTargetCountry(world.db, relationsOf(world, order.target), order.country,
                                                 level::hostile, framedBelow);
    if (framed < 1) {
        report.outcome = spyResult::nobodyFramed;
        return;
    }
    const int before = relation(world, order.target, framed);
    shiftRelations(world, order.target, framed, -static_cast<int>(report.amount));
    if (before == level::alliance && verifyHumanPlayer(world, framed))
        addUnorderedNews(world, order.target, framed, action::breakAlliance, before,
                         {begunByNobody, relation(world, order.target, framed), 0, 0});
    report.amount = framed;
}

SpyReport sendSpies(World &world, const SpyOrder &order, int framedBelow)
{
    const int country = order.country;
    const bool atHome = order.mission == mission::infiltrateRebels;
    const int target = atHome ? country : order.target;
    SpyReport report = SpyOP(countryOf(world, country), countryOf(world, target), order.mission);
    store(world, report.X);
    if (!atHome) {
        store(world, report.Y);
        if (TblSpyOP *row = world.db.getSpyOPID(country))
            row->SpyCIDData.set(target, 1);
    }
    frame(world, order, report, framedBelow);
    if (report.outcome == spyResult::electionsRigged)
        relate(world, country, target, level::alliance);
    world.addSpyNews(country, target, order.mission, report.outcome, spyNewsData(report));
    if (report.lossCode > 0)
        updateLosing(world, target, report.lossCode);
    return report;
}

// Orders of humans

bool hasSpiedOn(const World &world, int country, int target)
{
    const TblSpyOP *row = world.db.getSpyOPID(country);
    return row && row->SpyCIDData[target] >= 1;
}

int whyNot(const World &world, const SpyOrder &order)
{
    if (order.mission < 1)
        return message::chooseMission;
    if ((order.target < 1 || order.target == order.country) && order.mission != mission::infiltrateRebels)
        return message::chooseMissionTarget;
    const Country X = countryOf(world, order.country);
    const int price = CheckSpyMissionCost(order.mission);
    if (price < 1 || price > X.Money)
        return message::notEnoughMoney;
    if (const int guarded = protection(countryOf(world, order.target), order.mission))
        return guarded;
    if (order.mission == mission::droneFlight && X.UAVs < 1)
        return message::notSoMany;
    return hasSpiedOn(world, order.country, order.target) ? message::actedAlready : message::none;
}

int flightChance(const Country &X, const Country &Y)
{
    const int lead = X.TechUAVs - Y.TechAntiAir;
    const int chance = Y.AntiAir == 0 ? 100 : lead > 0 ? std::min(20 + 10 * lead, 100) : 0;
    return chance + bonusOf(X.Generals, {.unit = Text::drones});
}

/// Looks at the target from above: all a satellite sees, or what a drone does if it gets through.
static SpyReport reconnoitre(World &world, const SpyOrder &order)
{
    SpyReport report{.X = countryOf(world, order.country), .Y = countryOf(world, order.target)};
    Country &X = report.X;
    const bool isFlight = order.mission == mission::droneFlight;
    X.Score = saturated(i64{X.Score} + (isFlight ? 1 : 5));
    X.Money -= CheckSpyMissionCost(order.mission);
    report.outcome = spyResult::photosTaken;
    if (isFlight) {
        report.chance = flightChance(X, report.Y);
        report.outcome = drawBetween(1, 100) <= report.chance ? spyResult::bordersSeen : spyResult::droneStopped;
        if (report.outcome == spyResult::droneStopped && report.Y.AntiAir >= 1 && report.Y.TechAntiAir >= 1)
            --X.UAVs;
    }
    store(world, X);
    if (!isFlight)
        world.photos.push_back({order.country, order.target, X.TurnPass});
    return report;
}

SpyReport carryOut(World &world, const SpyOrder &order)
{
    world.actualTurnNumber = monthOfOrders(world, order.country);
    const bool looksFromAbove = order.mission == mission::launchSatellite || order.mission == mission::droneFlight;
    return looksFromAbove ? reconnoitre(world, order) : sendSpies(world, order, level::alliance + 1);
}

int investigate(World &world, int SpyID)
{
    const int level = ownCountry(world).TechCounterEspionage, chance = level <= 3 ? 20 : level + 20;
    world.db.deleteAfterSpyInvestigation(SpyID);
    if (drawBetween(1, 100) <= chance)
        return investigation::culpritFound;
    return investigation::noTrace + static_cast<int>((drawBetween(1, 100) - 1) / 25);
}

bool knowsForces(const World &world, int country, int other)
{
    if (std::ranges::count(world.photos, SatellitePhoto{country, other, countryOf(world, country).TurnPass}) > 0)
        return true;
    const std::vector<TblSpyNews> missions = world.db.getSpyNews(other);
    return std::ranges::any_of(missions, [&](const TblSpyNews &news) { // among several humans also those of last month
        return news.PrimarySPlayerID == country && news.SpyOPData == spyResult::forcesSeen &&
               news.SpyTurnNumber == monthOfOrders(world, country);
    });
}

bool isOffered(const Country &X, const SpyMission &mission)
{
    switch (mission.id) {
    case mission::launchSatellite: return X.TechSpace >= levelForSatellites && X.Money >= mission.price;
    case mission::droneFlight: return X.UAVs >= 1 && X.Money >= mission.price;
    default: return true;
    }
}

#include "rules/borders.h"
#include "rules/choices.h"
#include "rules/industry.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/steps.h"

#include <limits>

namespace {

constexpr i64 mostAtOnce = 999'999'999;

void reinforce(BorderRow &borders, int country, const LandForces &army)
{
    LandForces there = borders.forces(country);
    for (const auto kind : landForceKinds)
        there.*kind += army.*kind;
    returnForcesFromWar(country, there, borders);
}

/// Troops above the active duty become reserves, and reserves above their number go home.
void balance(Country &X)
{
    const i64 duty = activeDuty(X);
    const i64 reserves = X.Reserves + std::max<i64>(X.Troops - duty, 0);
    X.Troops = std::min(X.Troops, duty);
    X.Reserves = saturated(std::min(reserves, reservesPerTroop * duty));
    X.Civilians += reserves - X.Reserves;
}

/// A country with all that its armies go by.
struct Realm : Country {
    PerCountry<int> relations, invasions;
    BorderRow borders;
};

// At war

i64 soldiersOfEnemies(const World &world, const Realm &X)
{
    i64 soldiers = 0;
    for (int country = 1; country <= countries; ++country)
        if (const TblCountry *row = X.relations[country] == level::war ? world.db.getPlayerDataID(country) : nullptr)
            soldiers += row->PlayerData[cell::Troops] + row->PlayerData[cell::Reserves];
    return soldiers;
}

i64 reservesCalledUp(const World &world, const Realm &X, int fronts)
{
    constexpr i64 atATime = 250'000;
    const i64 troops = X.Troops, reserves = X.Reserves, duty = activeDuty(X);
    const bool inDanger = Map::CountriesAtWar(X.relations) > 2 || fronts >= 2 || troops <= 50'000;
    const bool alone = Map::CountriesWithBorder(X.borders.Country) == 0 || Map::checkIfIsland(X.PlayerID);
    if (inDanger || alone || soldiersOfEnemies(world, X) >= troops + reserves)
        return reserves;
    if (troops < duty)
        return std::min(reserves, duty - troops);
    return std::min(reserves, troops >= atATime ? atATime : atATime - troops);
}

/// An invasion ends where there is a way by land, and where there is peace and nobody has landed.
void endInvasions(Realm &X)
{
    for (int country = 1; country <= countries; ++country)
        if (X.borders.Country[country] == 1 || (X.relations[country] != level::war && X.borders.Troops[country] == 0))
            X.invasions[country] = 0;
}

/// A computer country that only has enemies overseas may land at one half as strong.
void considerInvasion(const World &world, Realm &X)
{
    if (X.TechSeaInvasionOption < 3 || verifyHumanPlayer(world, X.PlayerID))
        return;
    const int enemy = CountriesAtWarWithNoBorderSeaInvade(X.relations, X.borders.Country, X.PlayerID);
    const i64 power = powerOf(countryOf(world, X.PlayerID)); // as stored: without this month's recruits
    if (enemy >= 1 && power >= 1 && powerOf(countryOf(world, enemy)) <= power / 2)
        X.invasions[enemy] = 1;
}

/// What countries of a size keep at home, when fewer troops than that would stay.
struct HomeGuard {
    i64 fromDuty, toDuty, fewTroops;
    LandForces army;
};
constexpr HomeGuard homeGuards[] = {
    {0, 99'999, 25'000, {}},
    {100'001, 250'000, 25'000, {25'000, 250, 100, 0, 100}},
    {250'001, 500'000, 50'000, {50'000, 500, 250, 0, 250}},
    {500'001, 750'000, 75'000, {75'000, 750, 500, 0, 500}},
    {1'000'001, std::numeric_limits<i64>::max(), 100'000, {100'000, 1'000, 750, 0, 750}},
};

/// Sizes between the rows of the table have no guard.
const HomeGuard &homeGuard(i64 duty)
{
    static constexpr HomeGuard nobody{};
    const auto found = std::ranges::find_if(
        homeGuards, [duty](const HomeGuard &guard) { return guard.fromDuty <= duty && duty <= guard.toDuty; });
    return found == std::end(homeGuards) ? nobody : *found;
}

/// Two fifths, or an equal share beside several fronts. Robots all leave.
LandForces keptAtHome(const LandForces &home, i64 duty, int fronts)
{
    LandForces kept;
    for (const auto kind : landForceKinds)
        kept.*kind = fronts >= 2        ? std::min(home.*kind, mostAtOnce) / fronts
                     : home.*kind > 100 ? home.*kind / 100 * 40
                                        : 0;
    kept.Robots = 0;
    const HomeGuard &guard = homeGuard(duty);
    return kept.Troops < guard.fewTroops ? guard.army : kept;
}

void deploy(Realm &X, int fronts)
{
    constexpr i64 tooFew = 100;
    LandForces home = landForces(X), perFront;
    const LandForces kept = keptAtHome(home, activeDuty(X), fronts);
    for (const auto kind : landForceKinds) {
        const i64 leaving = std::min(home.*kind - kept.*kind, mostAtOnce);
        if (leaving <= tooFew)
            continue;
        perFront.*kind = leaving / fronts;
        home.*kind -= leaving;
    }
    setLandForces(X, home);
    for (int enemy = 1; enemy <= countries; ++enemy)
        if (X.relations[enemy] == level::war && X.borders.Country[enemy] == 1)
            reinforce(X.borders, enemy, perFront);
}

int enemyInvaded(const Realm &X)
{
    for (int enemy = countries; enemy >= 1; --enemy)
        if (X.relations[enemy] == level::war && X.invasions[enemy] > 0)
            return enemy;
    return 0;
}

void supplyInvasion(const World &world, Realm &X)
{
    const int enemy = enemyInvaded(X);
    if (enemy == 0 || X.TechSeaInvasionOption < 1 || X.Troops < leastToInvade(X) ||
        Map::PreventCounterSeaInvasion(X.invasions, invasionsOf(world, enemy)) != 0)
        return;
    const LandForces room = roomOfShips(X);
    LandForces home = landForces(X), landing;
    for (const auto kind : landForceKinds) {
        landing.*kind = std::clamp<i64>(home.*kind, 0, room.*kind);
        home.*kind -= landing.*kind;
    }
    setLandForces(X, home);
    reinforce(X.borders, enemy, landing);
}

/// Where the war is over, the army comes home and an invasion ends.
void bringArmiesHome(World &world, Realm &X)
{
    for (int country = 1; country <= countries; ++country) {
        if (X.borders.Troops[country] < 1 || X.relations[country] <= level::war)
            continue;
        updateBordersForces(operation::bringEverythingBack, country, X, X.borders);
        X.invasions[country] = 0;
        world.addWarNews(X.PlayerID, country, operation::bringEverythingBack, 1, 0, {0, 0});
    }
}

void moveArmies(World &world, Realm &X)
{
    const int fronts = Map::CountriesAtWarWithBorder(X.relations, X.borders.Country);
    const i64 calledUp = reservesCalledUp(world, X, fronts);
    X.Troops += calledUp;
    X.Reserves -= static_cast<int>(calledUp);

    if (fronts >= 1)
        deploy(X, fronts);
    else if (Map::CountriesAtWar(X.relations) >= 1 && enemyInvaded(X) == 0)
        considerInvasion(world, X);
    supplyInvasion(world, X);
    bringArmiesHome(world, X);
    world.updateBordersDataAfterWar(X.PlayerID, X.borders);
}

} // namespace

void PassTurnBordersCheck(World &world, int country)
{
    if (world.CheckActivePlayer[country] != 1 || countryOf(world, country).Civilians < 1)
        return;
    Realm X{countryOf(world, country), relationsOf(world, country).perCountry(), invasionsOf(world, country),
            bordersOf(world, country)};
    produce(X);
    balance(X);
    endInvasions(X);
    // An army abroad is looked after in peace, too.
    if (Map::CountriesAtWar(X.relations) > 0 || Map::ForcesBackFromBorderCheck(X.borders.Troops) > 0)
        moveArmies(world, X);
    store(world, X);
    world.storeInvasions(country, X.invasions);
}

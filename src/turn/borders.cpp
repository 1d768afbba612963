#include "rules/borders.h"
#include "rules/choices.h"
#include "rules/industry.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "turn/steps.h"

#include <limits>
#include <utility>

namespace {

// What stands on land, by kind, so that the same is done with each.
enum Kind { Troops, APCs, Tanks, Artillery, Robots, kinds };
using Army = std::array<i64, kinds>;
constexpr PerCountry<int> BorderRow::*atBorder[] = {&BorderRow::Troops, &BorderRow::APCs, &BorderRow::Tanks,
                                                    &BorderRow::Artillery, &BorderRow::Robots};
constexpr i64 mostAtOnce = 999'999'999;

Army armyAtHome(const Country &X) { return {X.Troops, X.APCs, X.Tanks, X.Artillery, X.Robots}; }

void setArmyAtHome(Country &X, const Army &army)
{
    X.Troops = army[Troops];
    X.APCs = saturated(army[APCs]);
    X.Tanks = saturated(army[Tanks]);
    X.Artillery = saturated(army[Artillery]);
    X.Robots = saturated(army[Robots]);
}

void reinforce(BorderRow &borders, int country, const Army &army)
{
    for (int kind = 0; kind < kinds; ++kind) {
        int &there = (borders.*atBorder[kind])[country];
        there = saturated(there + army[kind]);
    }
}

/// Troops above the active duty become reserves, and reserves above their number go home.
void balance(Country &X, i64 duty)
{
    const i64 reserves = X.Reserves + std::max<i64>(X.Troops - duty, 0);
    X.Troops = std::min(X.Troops, duty);
    X.Reserves = saturated(std::min(reserves, reservesPerTroop * duty));
    X.Civilians += reserves - X.Reserves;
}

// At war

i64 soldiersOfEnemies(const Vantor_Handler &h)
{
    i64 soldiers = 0;
    for (int country = 1; country <= countries; ++country)
        if (const TblCountry *row = h.relationsX.ID[country] == level::war ? h.db.getPlayerDataID(country) : nullptr)
            soldiers += row->PlayerData[cell::Troops] + row->PlayerData[cell::Reserves];
    return soldiers;
}

/// How many reserves are called up.
i64 callUp(Vantor_Handler &h, i64 duty, int wars, int fronts)
{
    constexpr i64 atATime = 250'000;
    const i64 troops = h.X.Troops, reserves = h.X.Reserves;
    const bool inDanger = wars > 2 || fronts >= 2 || troops <= 50'000;
    const bool alone = Map::CountriesWithBorder(h.bordersX.Country) == 0 || Map::checkIfIsland(h.X.PlayerID);
    if (inDanger || alone || soldiersOfEnemies(h) >= troops + reserves)
        return reserves;
    if (troops < duty)
        return std::min(reserves, duty - troops);
    return std::min(reserves, troops >= atATime ? atATime : atATime - troops);
}

/// An invasion ends where there is a way by land, and where there is peace and nobody has landed.
void endInvasions(Vantor_Handler &h)
{
    const BorderRow &borders = h.bordersX;
    for (int country = 1; country <= countries; ++country)
        if (borders.Country[country] == 1 || (h.relationsX.ID[country] != level::war && borders.Troops[country] == 0))
            h.seaInvadeX.ID[country] = 0;
}

/// A computer country that only has enemies overseas may land at one half as strong.
void considerInvasion(Vantor_Handler &h)
{
    const int country = h.X.PlayerID;
    if (h.X.TechSeaInvasionOption < 3 || verifyHumanPlayer(h, country))
        return;
    const int enemy = CountriesAtWarWithNoBorderSeaInvade(h.relationsX.ID, h.bordersX.Country, country);
    if (enemy < 1)
        return;
    h.getPlayingCountryDataY(enemy);
    if (h.attackerPower >= 1 && h.defenderPower <= h.attackerPower / 2)
        h.seaInvadeX.ID[enemy] = 1;
}

/// What countries of a size keep at home: the army below, when fewer troops than that would stay; and with
/// fewer troops than the last number they supply no invasion.
struct HomeGuard {
    i64 fromDuty, toDuty, fewTroops;
    Army army;
    i64 forInvasion;
};
constexpr HomeGuard homeGuards[] = {
    {0, 99'999, 25'000, {}, 30'000},
    {100'001, 250'000, 25'000, {25'000, 250, 100, 100}, 50'000},
    {250'001, 500'000, 50'000, {50'000, 500, 250, 250}, 100'000},
    {500'001, 750'000, 75'000, {75'000, 750, 500, 500}, 200'000},
    {1'000'001, std::numeric_limits<i64>::max(), 100'000, {100'000, 1'000, 750, 750}, 300'000},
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
Army keptAtHome(const Army &home, i64 duty, int fronts)
{
    Army kept{};
    for (const Kind kind : {Troops, APCs, Tanks, Artillery})
        kept[kind] = fronts >= 2        ? std::min(home[kind], mostAtOnce) / fronts
                     : home[kind] > 100 ? home[kind] / 100 * 40
                                        : 0;
    const HomeGuard &guard = homeGuard(duty);
    return kept[Troops] < guard.fewTroops ? guard.army : kept;
}

void deploy(Vantor_Handler &h, i64 duty, int fronts)
{
    constexpr i64 tooFew = 100;
    Army home = armyAtHome(h.X), perFront{};
    const Army kept = keptAtHome(home, duty, fronts);
    for (int kind = 0; kind < kinds; ++kind) {
        const i64 leaving = std::min(home[kind] - kept[kind], mostAtOnce);
        if (leaving <= tooFew)
            continue;
        perFront[kind] = leaving / fronts;
        home[kind] -= leaving;
    }
    setArmyAtHome(h.X, home);
    for (int enemy = 1; enemy <= countries; ++enemy)
        if (h.relationsX.ID[enemy] == level::war && h.bordersX.Country[enemy] == 1)
            reinforce(h.bordersX, enemy, perFront);
}

int enemyInvaded(const Vantor_Handler &h)
{
    for (int enemy = countries; enemy >= 1; --enemy)
        if (h.relationsX.ID[enemy] == level::war && h.seaInvadeX.ID[enemy] > 0)
            return enemy;
    return 0;
}

void supplyInvasion(Vantor_Handler &h, i64 duty)
{
    const int enemy = enemyInvaded(h);
    if (enemy == 0 || h.X.TechSeaInvasionOption < 1 || h.X.Troops < homeGuard(duty).forInvasion)
        return;
    h.getSeaInvadeDataY(enemy);
    if (Map::PreventCounterSeaInvasion(h.seaInvadeX.ID, h.seaInvadeY.ID) != 0)
        return;
    const LandForces ships = roomOfShips(h.X);
    const Army room{ships.Troops, ships.APCs, ships.Tanks, ships.Artillery};
    Army home = armyAtHome(h.X), landing{};
    for (int kind = 0; kind < kinds; ++kind) {
        landing[kind] = std::clamp<i64>(home[kind], 0, room[kind]);
        home[kind] -= landing[kind];
    }
    setArmyAtHome(h.X, home);
    reinforce(h.bordersX, enemy, landing);
}

/// Where the war is over, the army comes home and an invasion ends.
void bringArmiesHome(Vantor_Handler &h)
{
    for (int country = 1; country <= countries; ++country) {
        if (h.bordersX.Troops[country] < 1 || h.relationsX.ID[country] <= level::war)
            continue;
        Army home = armyAtHome(h.X);
        for (int kind = 0; kind < kinds; ++kind)
            home[kind] += std::exchange((h.bordersX.*atBorder[kind])[country], 0);
        setArmyAtHome(h.X, home);
        h.seaInvadeX.ID[country] = 0;
        h.addWarNews(h.X.PlayerID, country, operation::bringEverythingBack, 1, 0, {0, 0});
    }
}

void moveArmies(Vantor_Handler &h, i64 duty, int wars)
{
    const int fronts = Map::CountriesAtWarWithBorder(h.relationsX.ID, h.bordersX.Country);
    const i64 calledUp = callUp(h, duty, wars, fronts);
    h.X.Troops += calledUp;
    h.X.Reserves -= static_cast<int>(calledUp);

    if (wars >= 1 && fronts == 0 && enemyInvaded(h) == 0)
        considerInvasion(h);
    if (fronts >= 1)
        deploy(h, duty, fronts);
    supplyInvasion(h, duty);
    bringArmiesHome(h);
}

/// The rows are read anew each month: a country with an army abroad looks after it, whether it is at war or
/// not.
void lookAfterBorders(Vantor_Handler &h, i64 duty)
{
    const int country = h.X.PlayerID, wars = Map::CountriesAtWar(h.relationsX.ID);
    h.getBordersData(country);
    h.getSeaInvadeDataX(country);
    if (h.bordersX.CID == 0 || h.seaInvadeX.key == 0)
        return;
    const BorderRow before = h.bordersX;
    const PerCountry<int> invasionsBefore = h.seaInvadeX.ID;
    endInvasions(h);
    if (wars > 0 || Map::ForcesBackFromBorderCheck(h.bordersX.Troops) > 0)
        moveArmies(h, duty, wars);
    if (before != h.bordersX)
        h.updateBordersDataX();
    if (invasionsBefore != h.seaInvadeX.ID)
        h.updateSeaInvadeDataX();
}

} // namespace

void PassTurnBordersCheck(Vantor_Handler &h, int country)
{
    if (h.CheckActivePlayer[country] != 1)
        return;
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
    if (h.X.Civilians >= 1) {
        produce(h.X);
        const i64 duty = activeDuty(h.X);
        balance(h.X, duty);
        lookAfterBorders(h, duty);
    }
    h.updatePlayerCountryDataX();
}

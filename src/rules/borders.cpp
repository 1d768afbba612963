#include "rules/borders.h"

#include "rules/industry.h"
#include "state/functions.h"
#include "state/names.h"
#include "state/rows.h"

#include <limits>
#include <utility>

using namespace country;

// clang-format off
/// Who borders on whom on land; an island borders on itself.
static const std::vector<int> neighbours[] = {
    {},
    {china, iran, pakistan, tajikistan, turkmenistan, uzbekistan}, // afghanistan
    {azerbaijan, georgia, iran, turkey}, // armenia
    {armenia, georgia, iran, russia, turkey}, // azerbaijan
    {saudiArabia}, // bahrain
    {india, myanmar}, // bangladesh
    {china, india}, // bhutan
    {malaysia}, // brunei
    {laos, thailand, vietnam}, // cambodia
    {afghanistan, bhutan, india, kazakhstan, kyrgyzstan, laos, mongolia, myanmar, nepal, northKorea, pakistan,
     russia, tajikistan, vietnam}, // china
    {turkey}, // cyprus
    {armenia, azerbaijan, russia, turkey}, // georgia
    {bangladesh, bhutan, china, myanmar, nepal, pakistan}, // india
    {malaysia, timorLeste}, // indonesia
    {afghanistan, armenia, azerbaijan, iraq, pakistan, turkey, turkmenistan}, // iran
    {iran, jordan, kuwait, saudiArabia, syria, turkey}, // iraq
    {jordan, lebanon, palestine, syria}, // israel
    {iraq, israel, palestine, saudiArabia, syria}, // jordan
    {japan}, // japan
    {china, kyrgyzstan, russia, turkmenistan, uzbekistan}, // kazakhstan
    {iraq, saudiArabia}, // kuwait
    {china, kazakhstan, tajikistan, uzbekistan}, // kyrgyzstan
    {cambodia, china, myanmar, thailand, vietnam}, // laos
    {israel, syria}, // lebanon
    {brunei, indonesia, singapore, thailand}, // malaysia
    {maldives}, // maldives
    {china, russia}, // mongolia
    {bangladesh, china, india, laos, thailand}, // myanmar
    {china, india}, // nepal
    {china, russia, southKorea}, // northKorea
    {saudiArabia, emirates, yemen}, // oman
    {afghanistan, china, india, iran}, // pakistan
    {israel, jordan}, // palestine
    {philippines}, // philippines
    {saudiArabia}, // qatar
    {azerbaijan, china, georgia, kazakhstan, mongolia, northKorea}, // russia
    {bahrain, iraq, jordan, kuwait, oman, qatar, emirates, yemen}, // saudiArabia
    {malaysia}, // singapore
    {northKorea}, // southKorea
    {sriLanka}, // sriLanka
    {iraq, israel, jordan, lebanon, turkey}, // syria
    {taiwan}, // taiwan
    {afghanistan, china, kyrgyzstan, uzbekistan}, // tajikistan
    {cambodia, laos, malaysia, myanmar}, // thailand
    {indonesia}, // timorLeste
    {armenia, azerbaijan, cyprus, georgia, iran, iraq, syria}, // turkey
    {afghanistan, iran, kazakhstan, uzbekistan}, // turkmenistan
    {oman, saudiArabia}, // emirates
    {afghanistan, kazakhstan, kyrgyzstan, tajikistan, turkmenistan}, // uzbekistan
    {cambodia, china, laos}, // vietnam
    {oman, saudiArabia}, // yemen
};
// clang-format on

namespace {

/// A share of a stack, counted in whole hundreds; small stacks go whole.
i64 share(i64 stack, int percent)
{
    if (percent == 0)
        return 0;
    return stack > 100 && percent < 100 ? percent * (stack / 100) : stack;
}

/// Moves as much as there is and the other side can hold.
template <class From, class To> void move(From &from, To &to, i64 amount)
{
    const i64 room = std::numeric_limits<To>::max() - std::max<i64>(to, 0);
    amount = std::clamp<i64>(amount, 0, std::min(std::max<i64>(from, 0), room));
    from = static_cast<From>(from - amount);
    to = static_cast<To>(to + amount);
}

/// Forces sent where there is no border are lost.
void send(Country &home, BorderRow &borders, int country, i64 troops, int percentOfTheRest)
{
    BorderRow nowhere;
    BorderRow &there = borders.Country[country] == 1 ? borders : nowhere;
    move(home.Troops, there.Troops[country], troops);
    move(home.APCs, there.APCs[country], share(home.APCs, percentOfTheRest));
    move(home.Tanks, there.Tanks[country], share(home.Tanks, percentOfTheRest));
    move(home.Robots, there.Robots[country], share(home.Robots, percentOfTheRest));
    move(home.Artillery, there.Artillery[country], share(home.Artillery, percentOfTheRest));
}

void bringBack(Country &home, BorderRow &borders, int country, int percent)
{
    if (percent == 100 || borders.Troops[country] > 1000)
        move(borders.Troops[country], home.Troops, share(borders.Troops[country], percent));
    move(borders.APCs[country], home.APCs, share(borders.APCs[country], percent));
    move(borders.Tanks[country], home.Tanks, share(borders.Tanks[country], percent));
    move(borders.Robots[country], home.Robots, share(borders.Robots[country], percent));
    move(borders.Artillery[country], home.Artillery, share(borders.Artillery[country], percent));
}

} // namespace

LandForces landForces(const Country &country)
{
    return {country.Troops, country.APCs, country.Tanks, country.Robots, country.Artillery};
}

void setLandForces(Country &country, const LandForces &forces)
{
    country.Troops = forces.Troops;
    country.APCs = saturated(forces.APCs);
    country.Tanks = saturated(forces.Tanks);
    country.Robots = saturated(forces.Robots);
    country.Artillery = saturated(forces.Artillery);
}

Country withArmies(const World &world, int id)
{
    Country country = countryOf(world, id);
    BorderRow borders = bordersOf(world, id);
    updateBordersForces(operation::bringBackFromEveryBorder, 0, country, borders);
    return country;
}

LandForces roomOfShips(const Country &country)
{
    const i64 level = country.TechSeaInvasionOption;
    return {.Troops = level * 10'000, .APCs = level * 100, .Tanks = level * 50, .Artillery = level * 75};
}

i64 leastToInvade(const Country &country)
{
    constexpr std::pair<i64, i64> byDuty[] = {{99'999, 30'000},   {100'000, 0},       {250'000, 50'000},
                                              {500'000, 100'000}, {750'000, 200'000}, {1'000'000, 0}};
    const i64 duty = activeDuty(country);
    const auto size = std::ranges::find_if(byDuty, [duty](const auto &row) { return duty <= row.first; });
    return size == std::end(byDuty) ? 300'000 : size->second;
}

BorderRow bordersOf(const World &world, int country)
{
    const TblBorders *row = world.db.getBorderDataByPlayerID(country);
    return row ? BorderRow(row->BorderData) : BorderRow();
}

PerCountry<int> invasionsOf(const World &world, int country)
{
    const TblSeaInvade *row = world.db.getInvadeData(country);
    return row ? row->InvadeData.perCountry() : PerCountry<int>();
}

bool canReach(const World &world, int country, int target)
{
    return bordersOf(world, country).Country[target] == 1 || bordersOf(world, target).Country[country] == 1 ||
           invasionsOf(world, country)[target] == 1;
}

std::vector<int> overwhelmingEnemies(const World &world, int country)
{
    const i64 power = powerOf(withArmies(world, country));
    std::vector<int> enemies;
    for (int enemy = 1; enemy <= countries; ++enemy)
        if (relation(world, country, enemy) == level::war && canReach(world, enemy, country) &&
            powerOf(withArmies(world, enemy)) >= 3 * power)
            enemies.push_back(enemy);
    return enemies;
}

void updateBordersForces(int movementType, int targetCountry, Country &home, BorderRow &borders)
{
    using enum operation::Number;
    const auto sendShare = [&](int percent) {
        send(home, borders, targetCountry, share(home.Troops, percent), percent);
    };
    const auto bringShareBack = [&](int percent) { bringBack(home, borders, targetCountry, percent); };
    switch (movementType) {
    case moveEverything: return send(home, borders, targetCountry, std::min<i64>(home.Troops, 999'999'999), 100);
    case moveTroops: return send(home, borders, targetCountry, 20'000, 0);
    case move10: return sendShare(10);
    case move25: return sendShare(25);
    case move50: return sendShare(50);
    case move75: return sendShare(75);
    case move90: return sendShare(90);
    case bringEverythingBack:
    case endSeaInvasion: return bringShareBack(100);
    case bringBack10: return bringShareBack(10);
    case bringBack25: return bringShareBack(25);
    case bringBack50: return bringShareBack(50);
    case bringBack75: return bringShareBack(75);
    case bringBackFromEveryBorder:
        for (int country = 0; country <= countries; ++country)
            bringBack(home, borders, country, 100);
    }
}

static void flagNeighbours(BorderRow &borders, int country, int except)
{
    for (const int neighbour : neighbours[country])
        if (neighbour != except)
            borders.Country[neighbour] = 1;
}

BorderCells fixBordersData(int country, Map::Relations relations, const Cells<int> &borders)
{
    BorderRow row(borders);
    for (int other = 0; other <= countries; ++other)
        if (row.forces(other) == LandForces())
            row.Country[other] = 0;
    flagNeighbours(row, country, 0);
    for (int held = 1; held <= countries; ++held)
        if (Map::toward(relations, held) == Map::ConquerCountry(country)) {
            row.Country[held] = 1;
            flagNeighbours(row, held, country);
        }
    return row.cells();
}

BorderCells BordersOwnershipUpdate(int country, int newOwnerShip, const Cells<int> &borders)
{
    BorderRow row(borders);
    for (const int id : {country, newOwnerShip})
        if (isCountry(id))
            flagNeighbours(row, id, 0);
    return row.cells();
}

void returnForcesFromWar(int country, const LandForces &forces, BorderRow &borders)
{
    borders.Troops[country] = saturated(forces.Troops);
    borders.APCs[country] = saturated(forces.APCs);
    borders.Tanks[country] = saturated(forces.Tanks);
    borders.Robots[country] = saturated(forces.Robots);
    borders.Artillery[country] = saturated(forces.Artillery);
}

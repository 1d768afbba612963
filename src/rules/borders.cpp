#include "rules/borders.h"

#include <limits>

// clang-format off
/// Who borders on whom on land; an island borders on itself.
static const std::vector<int> neighbours[] = {
    {},
    {9, 14, 31, 42, 46, 48}, // 1 Afghanistan
    {3, 11, 14, 45}, // 2 Armenia
    {2, 11, 14, 35, 45}, // 3 Azerbaijan
    {36}, // 4 Bahrain
    {12, 27}, // 5 Bangladesh
    {9, 12}, // 6 Bhutan
    {24}, // 7 Brunei
    {22, 43, 49}, // 8 Cambodia
    {1, 6, 12, 19, 21, 22, 26, 27, 28, 29, 31, 35, 42, 49}, // 9 China
    {45}, // 10 Cyprus
    {2, 3, 35, 45}, // 11 Georgia
    {5, 6, 9, 27, 28, 31}, // 12 India
    {24, 44}, // 13 Indonesia
    {1, 2, 3, 15, 31, 45, 46}, // 14 Iran
    {14, 17, 20, 36, 40, 45}, // 15 Iraq
    {17, 23, 32, 40}, // 16 Israel
    {15, 16, 32, 36, 40}, // 17 Jordan
    {18}, // 18 Japan
    {9, 21, 35, 46, 48}, // 19 Kazakhstan
    {15, 36}, // 20 Kuwait
    {9, 19, 42, 48}, // 21 Kyrgyzstan
    {8, 9, 27, 43, 49}, // 22 Laos
    {16, 40}, // 23 Lebanon
    {7, 13, 37, 43}, // 24 Malaysia
    {25}, // 25 Maldives
    {9, 35}, // 26 Mongolia
    {5, 9, 12, 22, 43}, // 27 Myanmar
    {9, 12}, // 28 Nepal
    {9, 35, 38}, // 29 North Korea
    {36, 47, 50}, // 30 Oman
    {1, 9, 12, 14}, // 31 Pakistan
    {16, 17}, // 32 Palestine
    {33}, // 33 Philippines
    {36}, // 34 Qatar
    {3, 9, 11, 19, 26, 29}, // 35 Russia
    {4, 15, 17, 20, 30, 34, 47, 50}, // 36 Saudi Arabia
    {24}, // 37 Singapore
    {29}, // 38 South Korea
    {39}, // 39 Sri Lanka
    {15, 16, 17, 23, 45}, // 40 Syria
    {41}, // 41 Taiwan
    {1, 9, 21, 48}, // 42 Tajikistan
    {8, 22, 24, 27}, // 43 Thailand
    {13}, // 44 Timor-Leste
    {2, 3, 10, 11, 14, 15, 40}, // 45 Turkey
    {1, 14, 19, 48}, // 46 Turkmenistan
    {30, 36}, // 47 United Arab Emirates
    {1, 19, 21, 42, 46}, // 48 Uzbekistan
    {8, 9, 22}, // 49 Vietnam
    {30, 36}, // 50 Yemen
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
void send(LandForces &home, BorderRow &borders, int country, i64 troops, int percentOfTheRest)
{
    BorderRow nowhere;
    BorderRow &there = borders.Country[country] == 1 ? borders : nowhere;
    move(home.Troops, there.Troops[country], troops);
    move(home.APCs, there.APCs[country], share(home.APCs, percentOfTheRest));
    move(home.Tanks, there.Tanks[country], share(home.Tanks, percentOfTheRest));
    move(home.Robots, there.Robots[country], share(home.Robots, percentOfTheRest));
    move(home.Artillery, there.Artillery[country], share(home.Artillery, percentOfTheRest));
}

void bringBack(LandForces &home, BorderRow &borders, int country, int percent)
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
    country.APCs = forces.APCs;
    country.Tanks = forces.Tanks;
    country.Robots = forces.Robots;
    country.Artillery = forces.Artillery;
}

BorderRow bordersOf(const Vantor_Handler &h, int country)
{
    const TblBorders *row = h.db.getBorderDataByPlayerID(country);
    return row ? BorderRow(row->BorderData) : BorderRow();
}

void updateBordersForces(int movementType, int targetCountry, LandForces &home, BorderRow &borders)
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
    for (int held = 1; held <= countries && held < static_cast<int>(relations.size()); ++held)
        if (relations[static_cast<std::size_t>(held)] == Map::ConquerCountry(country)) {
            row.Country[held] = 1;
            flagNeighbours(row, held, country);
        }
    return row.cells();
}

BorderCells BordersOwnershipUpdate(int country, int newOwnerShip, const Cells<int> &borders)
{
    BorderRow row(borders);
    for (const int id : {country, newOwnerShip})
        if (id >= 1 && id <= countries)
            flagNeighbours(row, id, 0);
    return row.cells();
}

void returnForcesFromWar(int country, const LandForces &forces, BorderRow &borders)
{
    borders.Troops[country] = static_cast<int>(std::min<i64>(forces.Troops, std::numeric_limits<int>::max()));
    borders.APCs[country] = forces.APCs;
    borders.Tanks[country] = forces.Tanks;
    borders.Robots[country] = forces.Robots;
    borders.Artillery[country] = forces.Artillery;
}

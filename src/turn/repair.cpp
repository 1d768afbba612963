#include "turn/repair.h"

#include "rules/borders.h"
#include "state/rows.h"

#include <algorithm>

/// What a damaged file lacks: nobody would find his army again.
static void addLostRows(World &world, int country)
{
    if (!world.db.getBorderDataByPlayerID(country))
        world.db.addBorders({country, {}});
    if (!world.db.getInvadeData(country))
        world.db.addInvadeData({country, {}});
}

void repairBorders(World &world)
{
    for (int country = 1; country <= countries; ++country) {
        addLostRows(world, country);
        BorderCells &borders = world.db.getBorderDataByPlayerID(country)->BorderData;
        borders = fixBordersData(country, relationsOf(world, country), borders);
    }
}

static void bringForcesHome(World &world, Country country)
{
    BorderRow borders = bordersOf(world, country.PlayerID);
    updateBordersForces(operation::bringBackFromEveryBorder, 0, country, borders);
    store(world, country);
    world.updateBordersDataAfterWar(country.PlayerID, borders);
}

/// Two countries that stand both have the better of the opinions they have of each other.
static void agree(World &world, int a, int b)
{
    const int ofB = relation(world, a, b), ofA = relation(world, b, a);
    if (ofA <= level::alliance && ofB <= level::alliance)
        relate(world, a, b, std::max(ofA, ofB));
}

static void UpdateAllRelations(World &world)
{
    for (int country = 1; country <= countries; ++country)
        for (int other = 1; other <= countries; ++other) {
            if (country == other)
                continue;
            // Above 100 for a country that has fallen: who holds it, or how it was lost.
            const int fate = relation(world, country, country);
            if (fate > level::itself)
                setRelation(world, other, country, fate);
            else if (relation(world, other, other) <= level::itself)
                agree(world, country, other);
        }
}

bool repairGame(World &world)
{
    const Country own = ownCountry(world);
    if (own.PlayerID <= 0)
        return false;
    bringForcesHome(world, own);
    world.storeInvasions(own.PlayerID, {});
    world.db.updateBlockadeData({1, {}});
    UpdateAllRelations(world);
    repairBorders(world);
    return true;
}

#include "turn/repair.h"

#include "rules/borders.h"
#include "state/rows.h"

#include <algorithm>

/// What a damaged file lacks: nobody would find his army again.
static void addLostRows(Vantor_Handler &h, int country)
{
    if (!h.db.getBorderDataByPlayerID(country))
        h.db.addBorders({country, {}});
    if (!h.db.getInvadeData(country))
        h.db.addInvadeData({country, {}});
}

void repairBorders(Vantor_Handler &h)
{
    for (int country = 1; country <= countries; ++country) {
        addLostRows(h, country);
        BorderCells &borders = h.db.getBorderDataByPlayerID(country)->BorderData;
        borders = fixBordersData(country, relationsOf(h, country), borders);
    }
    h.activateBordersFix = false;
}

static void bringForcesHome(Vantor_Handler &h, Country country)
{
    BorderRow borders = bordersOf(h, country.PlayerID);
    updateBordersForces(operation::bringBackFromEveryBorder, 0, country, borders);
    store(h, country);
    h.updateBordersDataAfterWar(country.PlayerID, borders.cells());
}

/// Two countries that stand both have the better of the opinions they have of each other.
static void agree(Vantor_Handler &h, int a, int b)
{
    const int ofB = relation(h, a, b), ofA = relation(h, b, a);
    if (ofA <= level::alliance && ofB <= level::alliance)
        relate(h, a, b, std::max(ofA, ofB));
}

static void UpdateAllRelations(Vantor_Handler &h)
{
    for (int country = 1; country <= countries; ++country)
        for (int other = 1; other <= countries; ++other) {
            if (country == other)
                continue;
            // Above 100 for a country that has fallen: who holds it, or how it was lost.
            const int fate = relation(h, country, country);
            if (fate > level::itself)
                setRelation(h, other, country, fate);
            else if (relation(h, other, other) <= level::itself)
                agree(h, country, other);
        }
}

bool repairGame(Vantor_Handler &h)
{
    const Country own = ownCountry(h);
    if (own.PlayerID <= 0)
        return false;
    bringForcesHome(h, own);
    h.storeInvasions(own.PlayerID, {});
    h.db.updateBlockadeData({1, {}});
    UpdateAllRelations(h);
    repairBorders(h);
    return true;
}

#include "turn/repair.h"

#include "rules/borders.h"

#include <algorithm>

void repairBorders(Vantor_Handler &h)
{
    for (int country = 1; country <= countries; ++country) {
        const TblRelations *relations = h.db.getRelationsDataID(country);
        TblBorders *borders = h.db.getBorderDataByPlayerID(country);
        if (relations && borders)
            borders->BorderData = fixBordersData(country, relations->RelationsCountryData, borders->BorderData);
    }
    h.activateBordersFix = false;
}

static void bringForcesHome(Vantor_Handler &h)
{
    h.getBordersData(h.X.PlayerID);
    LandForces home = landForces(h.X);
    updateBordersForces(operation::bringBackFromEveryBorder, 0, home, h.bordersX);
    setLandForces(h.X, home);
    h.updatePlayerCountryDataX();
    h.updateBordersDataX();
}

/// What two countries think of each other; a code of ownership is nobody's opinion.
static void agree(TblRelations &a, TblRelations &b)
{
    const int ofB = a.RelationsCountryData[b.RPlayerID], ofA = b.RelationsCountryData[a.RPlayerID];
    if (ofA > level::alliance || ofB > level::alliance)
        return;
    a.RelationsCountryData.set(b.RPlayerID, std::max(ofA, ofB));
    b.RelationsCountryData.set(a.RPlayerID, std::max(ofA, ofB));
}

/// Above 100 for a country that has fallen: who holds it, or how it was lost.
static int fateOf(const TblRelations &country) { return country.RelationsCountryData[country.RPlayerID]; }

static void UpdateAllRelations(Vantor_Handler &h)
{
    for (int id = 1; id <= countries; ++id)
        for (int otherID = 1; otherID <= countries; ++otherID) {
            TblRelations *country = h.db.getRelationsDataID(id), *other = h.db.getRelationsDataID(otherID);
            if (!country || !other || id == otherID)
                continue;
            if (fateOf(*country) > level::itself)
                other->RelationsCountryData.set(id, fateOf(*country));
            else if (fateOf(*other) <= level::itself)
                agree(*country, *other);
        }
}

bool repairGame(Vantor_Handler &h)
{
    h.getPlayingCountryData();
    if (h.X.PlayerID <= 0)
        return false;
    bringForcesHome(h);
    h.storeInvasions(h.X.PlayerID, {});
    h.blockade.ID = {};
    h.updateBlockadeData();
    UpdateAllRelations(h);
    repairBorders(h);
    return true;
}

#include "rules/losing.h"

#include "state/map.h"
#include "state/rows.h"

static void liftBlockadesOfEnemies(Vantor_Handler &h, int lost)
{
    for (int country = 1; country <= countries; ++country)
        if (relation(h, lost, country) == level::war)
            setBlockade(h, country, false);
}

/// Nobody has to vote on a country that has fallen, or on what it has proposed.
static void dropOpenResolutions(Vantor_Handler &h, int lost)
{
    for (const TblUnitedNationsResolutions &resolution : h.db.getAllUNResolutionsData())
        if ((resolution.targetID == lost || resolution.senderID == lost) && resolution.resolutionStatus == 0)
            h.db.deleteRequestFromUN(resolution.resolutionID);
}

/// The country and all that it held stand with their new code in this row.
static PerCountry<int> handedOver(PerCountry<int> relations, int lost, int lostType)
{
    relations[lost] = lostType;
    if (lostType >= 1000)
        std::ranges::replace(relations, Map::ConquerCountry(lost), lostType);
    return relations;
}

void updateLosing(Vantor_Handler &h, int targetCountryID, int lostType)
{
    h.activateBordersFix = true;
    if (!isCountry(targetCountryID))
        return;
    setZombie(h, targetCountryID, false);
    if (lostType < 1)
        return;
    h.updateMapUI = true;
    h.CheckActivePlayer[targetCountryID] = 0;
    liftBlockadesOfEnemies(h, targetCountryID);
    dropOpenResolutions(h, targetCountryID);
    for (int country = 1; country <= countries; ++country) {
        if (const TblRelations *row = h.db.getRelationsDataID(country))
            h.db.updateRelationsData(
                {country, CountryCells(handedOver(row->RelationsCountryData.perCountry(), targetCountryID, lostType))});
        if (const TblSeaInvade *row = h.db.getInvadeData(country); row && row->InvadeData[targetCountryID] != 0) {
            CountryCells invasions = row->InvadeData.clone();
            invasions.set(targetCountryID, 0);
            h.db.updateInvadeData({country, invasions});
        }
    }
}

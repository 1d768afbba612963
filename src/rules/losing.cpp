#include "rules/losing.h"

#include "state/map.h"
#include "state/rows.h"

bool isNearRevolution(const Country &country)
{
    constexpr int enoughRebels = 80; // for every hundred civilians
    return country.Civilians >= 1 && country.Rebels >= 1 && country.Rebels > country.Civilians / 100 * enoughRebels;
}

static void liftBlockadesOfEnemies(World &world, int lost)
{
    for (int country = 1; country <= countries; ++country)
        if (relation(world, lost, country) == level::war)
            setBlockade(world, country, false);
}

/// Nobody has to vote on a country that has fallen, or on what it has proposed.
static void dropOpenResolutions(World &world, int lost)
{
    for (const TblUnitedNationsResolutions &resolution : world.db.getAllUNResolutionsData())
        if ((resolution.targetID == lost || resolution.senderID == lost) && resolution.resolutionStatus == 0)
            world.db.deleteRequestFromUN(resolution.resolutionID);
}

/// The country and all that it held stand with their new code in this row.
static PerCountry<int> handedOver(PerCountry<int> relations, int lost, int lostType)
{
    relations[lost] = lostType;
    if (lostType >= 1000)
        std::ranges::replace(relations, Map::ConquerCountry(lost), lostType);
    return relations;
}

void updateLosing(World &world, int targetCountryID, int lostType)
{
    if (!isCountry(targetCountryID))
        return;
    setZombie(world, targetCountryID, false);
    if (lostType < 1)
        return;
    world.updateMapUI = true;
    world.CheckActivePlayer[targetCountryID] = 0;
    liftBlockadesOfEnemies(world, targetCountryID);
    dropOpenResolutions(world, targetCountryID);
    for (int country = 1; country <= countries; ++country) {
        if (const TblRelations *row = world.db.getRelationsDataID(country))
            world.db.updateRelationsData(
                {country, CountryCells(handedOver(row->RelationsCountryData.perCountry(), targetCountryID, lostType))});
        if (const TblSeaInvade *row = world.db.getInvadeData(country); row && row->InvadeData[targetCountryID] != 0) {
            CountryCells invasions = row->InvadeData.clone();
            invasions.set(targetCountryID, 0);
            world.db.updateInvadeData({country, invasions});
        }
    }
}

#pragma once

#include "state/database.h"
#include "state/map.h"

// What computer countries choose by their relation rows; 0 for nothing. A relation lies between the two bounds when it
// equals neither.

/// Takes the last country only when enough news concern it.
int selectRandomTargetCountry(const Database &db, Map::Relations relations, int country, int greaterFrom,
                              int lowerFrom);
int selectRandomTargetCountryX(Map::Relations relations, int country, int greaterFrom, int lowerFrom);
int selectRandomTargetCountryGiveIndependence(Map::Relations relations, int country);
/// An enemy without a common border that a fleet can reach.
int CountriesAtWarWithNoBorderSeaInvade(Map::Relations relations, const PerCountry<int> &borders, int country);
int selectTargetCountryByRelations(Map::Relations relations, int greaterFrom, int lowerFrom);
/// An enemy of X that Y doesn't like either.
int selectTargetCountryJoinWarXY(Map::Relations relationsX, Map::Relations relationsY, int countryX, int countryY);
/// Where a computer country buys a type of weapon: its own id, a power, a country, 100 (black market) or 0.
int selectRandomWeaponSupplier(const Country &buyer, Map::Relations relations, int weaponType);

#pragma once

#include "state/border_row.h"
#include "state/country.h"
#include "state/map.h"
#include "state/world.h"

/// What a country has at home.
LandForces landForces(const Country &country);
void setLandForces(Country &country, const LandForces &forces);

/// What a country's ships land in a month: more with each level of the technology.
LandForces roomOfShips(const Country &country);
/// With fewer troops at home it sends nobody to an invasion.
i64 leastToInvade(const Country &country);

/// The borders of a country; empty where the game is damaged.
BorderRow bordersOf(const World &world, int country);
/// Whom it invades by sea (1); nobody where the game is damaged.
PerCountry<int> invasionsOf(const World &world, int country);

/// The country with what stands at its borders.
Country withArmies(const World &world, int id);

/// Whether a country's army can get there, by land or on an invasion. Only one of two neighbours may know of a border
/// that a conquest has made.
bool canReach(const World &world, int country, int target);
/// The enemies that can reach the country, by land or on an invasion, and are at least three times as strong. One month
/// in five, one of them takes it.
std::vector<int> overwhelmingEnemies(const World &world, int country);

/// Moves forces between home and the border with a country, or every border; movementType is an operation:: of the war
/// room. What does not fit on the other side stays where it was.
void updateBordersForces(int movementType, int targetCountry, Country &home, BorderRow &borders);

/// Repairs who borders on whom: the neighbours of the country and of those it holds, and where forces still stand.
BorderCells fixBordersData(int country, Map::Relations relations, const Cells<int> &borders);

/// Adds the neighbours of the country and of the one it has just taken (0: none).
BorderCells BordersOwnershipUpdate(int country, int newOwnerShip, const Cells<int> &borders);

/// Puts what is left after a battle at the border, in place of what stood there.
void returnForcesFromWar(int country, const LandForces &forces, BorderRow &borders);

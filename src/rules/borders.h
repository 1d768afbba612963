#pragma once

#include "state/border_row.h"
#include "state/map.h"

/// What a country has at home.
LandForces landForces(const Country &country);
void setLandForces(Country &country, const LandForces &forces);

/// Moves forces between home and the border with a country. The movement is a war operation: 101 sends everything,
/// 102 20,000 troops, 124 to 128 a share; 107 and 131 bring everything back, 132 to 135 a share, 136 and 131131 from
/// every border. What does not fit on the other side stays where it was.
void updateBordersForces(int movementType, int targetCountry, LandForces &home, BorderRow &borders);

/// Repairs who borders on whom: the neighbours of the country and of those it holds, and where forces still stand.
BorderCells fixBordersData(int country, Map::Relations relations, const Cells<int> &borders);

/// Adds the neighbours of the country and of the one it has just taken (0: none).
BorderCells BordersOwnershipUpdate(int country, int newOwnerShip, const Cells<int> &borders);

/// Puts what is left after a battle at the border, in place of what stood there.
void returnForcesFromWar(int country, const LandForces &forces, BorderRow &borders);

#pragma once

#include "state/country.h"
#include "state/world.h"

/// Stored rows by country. No country and no position is out of bounds: what doesn't exist reads 0 and takes no change.

/// A country as the rules see it, and as its table keeps it.
Country countryIn(const TblCountry *row);
TblCountry rowOf(const Country &country);

/// A copy of the country.
Country countryOf(const World &world, int id);
/// The country of the human whose turn it is, a spectator's, too; empty while no game is played.
Country ownCountry(const World &world);
/// Puts the country in place of its row.
void store(World &world, const Country &country);
/// change(world, 9, [](Country &c) { c.Money += 100; });
template <class Edit> void change(World &world, int id, Edit edit)
{
    Country country = countryOf(world, id);
    edit(country);
    store(world, country);
}

/// The relation row of a country as it is stored, not a copy: what setRelation changes shows in it at once. Empty where
/// there is none. When a country falls, all rows are replaced: what was read before still shows how it was.
Cells<int> relationsOf(const World &world, int country);
/// How many countries it fights.
int warsOf(const World &world, int country);
/// Its land and that of all it holds, in square kilometres.
int landOf(const World &world, int country);
/// What the row of one country says of another: a level, or the mark of one that is held or lost.
int relation(const World &world, int from, int toward);
/// Writes one entry, whatever stands there.
void setRelation(World &world, int from, int toward, int value);
/// Brings two countries to a level, each toward the other. Marks of held or lost countries stay.
void relate(World &world, int a, int b, int level);

/// A copy of how far a country is with its world missions; with none begun where there is no row.
TblWorldMissions missionsOf(const World &world, int country);

/// Whether enemy fleets keep a country's trade away.
void setBlockade(World &world, int country, bool isBlockaded);

/// Whether zombies have taken a country; they do so only in a game of theirs.
bool checkZombie(const World &world, int country);
void setZombie(World &world, int country, bool isZombie);

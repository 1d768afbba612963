#pragma once

#include "state/country.h"
#include "state/vantor_handler.h"

/// Stored rows by country. No country and no position is out of bounds: what doesn't exist reads 0 and takes no change.

/// A country as the rules see it, and as its table keeps it.
Country countryIn(const TblCountry *row);
TblCountry rowOf(const Country &country);

/// A copy of the country.
Country countryOf(const Vantor_Handler &h, int id);
/// The country of the human whose turn it is, a spectator's, too; empty while no game is played.
Country ownCountry(const Vantor_Handler &h);
/// Puts the country in place of its row.
void store(Vantor_Handler &h, const Country &country);
/// change(h, 9, [](Country &c) { c.Money += 100; });
template <class Edit> void change(Vantor_Handler &h, int id, Edit edit)
{
    Country country = countryOf(h, id);
    edit(country);
    store(h, country);
}

/// The relation row of a country as it is stored, not a copy: what setRelation changes shows in it at once. Empty where
/// there is none. When a country falls, all rows are replaced: what was read before still shows how it was.
Cells<int> relationsOf(const Vantor_Handler &h, int country);
/// How many countries it fights.
int warsOf(const Vantor_Handler &h, int country);
/// Its land and that of all it holds, in square kilometres.
int landOf(const Vantor_Handler &h, int country);
/// What the row of one country says of another: a level, or the mark of one that is held or lost.
int relation(const Vantor_Handler &h, int from, int toward);
/// Writes one entry, whatever stands there.
void setRelation(Vantor_Handler &h, int from, int toward, int value);
/// Brings two countries to a level, each toward the other. Marks of held or lost countries stay.
void relate(Vantor_Handler &h, int a, int b, int level);

/// A copy of how far a country is with its world missions; with none begun where there is no row.
TblWorldMissions missionsOf(const Vantor_Handler &h, int country);

/// Whether enemy fleets keep a country's trade away.
void setBlockade(Vantor_Handler &h, int country, bool isBlockaded);

/// Whether zombies have taken a country; they do so only in a game of theirs.
bool checkZombie(const Vantor_Handler &h, int country);
void setZombie(Vantor_Handler &h, int country, bool isZombie);

#pragma once

#include "rules/aid.h"

/// Countries that stand on their own again.

/// What a country begins with, and what it costs the one that helps it.
struct Foundation {
    int price, money;
    Package forces;
};
inline constexpr Foundation freedState{750, 750, {.Troops = 20'000, .APCs = 250}};
inline constexpr Foundation rebuiltState{
    25'000, 1'000, {.Troops = 20'000, .APCs = 500, .Tanks = 250, .Artillery = 250}};

/// How many people of the holder are the held country's.
i64 freedCivilians(const Country &holder, int held);
/// The holder pays for the country's beginning with money and forces, and the outside powers like that.
void payFor(Country &holder, const Foundation &start);
/// The country begins anew with these people of the holder, first levels and nothing else. What it has of late
/// research, its general and what the outside powers think of it stay.
void foundState(Country &country, Country &holder, i64 civilians, const Foundation &start);
/// The country is its own again, an ally of the one that let it go and neutral toward all others; a human plays on.
void letGo(World &world, int holder, int freed);

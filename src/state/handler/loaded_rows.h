#pragma once

#include "state/border_row.h"
#include "state/country.h"

/// A loaded row of a table with one value per country. `Data` is the stored array itself: a change there is in the
/// table at once, and `Data` keeps showing that array after the row was replaced. `ID` is a copy to edit; it reaches
/// the table only when it is written back. After a load that found nothing `key` is 0, `Data` is unset and `ID`
/// still shows the previous row.
struct LoadedRow {
    int key = 0;
    Cells<int> Data;
    PerCountry<int> ID{};
};

/// A loaded border row: its country, its stored array and the copy to edit.
struct LoadedBorders : BorderRow {
    int CID = 0;
    Cells<int> Data;
};

/// The rows that the month works on. Pages ask for a country instead: ownCountry, countryOf.
struct LoadedRows {
    Country X;                                ///< the country that acts
    Country Y;                                ///< its target
    i64 attackerPower = 0, defenderPower = 0; ///< of X and Y

    LoadedRow relationsX, relationsY;
    LoadedRow seaInvadeX, seaInvadeY, zombies;
    LoadedBorders bordersX, bordersY;
    int totalZombiesCountries = 0, newlyInfectedCountryID = 0;
    std::string zombiesCountries; ///< their names, joined by ", "
};

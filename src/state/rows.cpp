#include "state/rows.h"

#include "state/map.h"

Country countryIn(const TblCountry *row)
{
    if (!row)
        return {};
    // All columns: a new one stops the compiler here. What a rule shall change is a cell instead.
    const auto &[oldMode, id, difficulty, land, cells, rank, score, mode, isPlayer] = *row;
    Country country{.PlayerID = id,
                    .Difficulty = difficulty,
                    .Land = land,
                    .Rank = rank,
                    .Score = score,
                    .Mode = mode,
                    .IsPlayer = isPlayer};
    // Rows of older games end after TechInternationalRelations; what a row lacks reads 0.
    const int known = cells.size() > cell::GeneralsSelectTime ? cell::count : cell::TechFactories;
    int at = 0;
#define CELL(type, name) country.name = at < known ? static_cast<type>(cells[at]) : 0, ++at;
    COUNTRY_CELLS(CELL)
#undef CELL
    return country;
}

TblCountry rowOf(const Country &country)
{
    std::vector<i64> cells;
    cells.reserve(cell::count + 1);
#define CELL(type, name) cells.push_back(country.name);
    COUNTRY_CELLS(CELL)
#undef CELL
    cells.push_back(0); // a cell that older readers expect
    return {.PlayerID = country.PlayerID,
            .Difficulty = country.Difficulty,
            .Land = country.Land,
            .PlayerData = Cells<i64>(std::move(cells)),
            .Rank = country.Rank,
            .Score = country.Score,
            .Mode = country.Mode,
            .IsPlayer = country.IsPlayer};
}

Country countryOf(const Vantor_Handler &h, int id) { return countryIn(h.db.getPlayerDataID(id)); }

Country ownCountry(const Vantor_Handler &h)
{
    const int slot = h.severalHumans() ? h.playerTurn : 1;
    return slot > 0 ? countryIn(h.db.getPlayingPlayerData(slot)) : Country();
}

void store(Vantor_Handler &h, const Country &country)
{
    if (country.PlayerID > 0)
        h.db.updatePlayerData(rowOf(country));
}

Cells<int> relationsOf(const Vantor_Handler &h, int country)
{
    const TblRelations *row = h.db.getRelationsDataID(country);
    return row ? Cells<int>(row->RelationsCountryData) : Cells<int>();
}

int warsOf(const Vantor_Handler &h, int country) { return Map::CountriesAtWar(relationsOf(h, country)); }
int landOf(const Vantor_Handler &h, int country)
{
    return Map::CountryLandMass(relationsOf(h, country), country, countryOf(h, country).Mode);
}

int relation(const Vantor_Handler &h, int from, int toward)
{
    const TblRelations *row = h.db.getRelationsDataID(from);
    return row ? row->RelationsCountryData[toward] : 0;
}

void setRelation(Vantor_Handler &h, int from, int toward, int value)
{
    if (TblRelations *row = h.db.getRelationsDataID(from); row && toward > 0)
        row->RelationsCountryData.set(toward, value);
}

void relate(Vantor_Handler &h, int a, int b, int level)
{
    if (relation(h, a, b) <= level::alliance)
        setRelation(h, a, b, level);
    if (relation(h, b, a) <= level::alliance)
        setRelation(h, b, a, level);
}

TblWorldMissions missionsOf(const Vantor_Handler &h, int country)
{
    if (const TblWorldMissions *row = h.db.getWorldMissionsByID(country))
        return *row;
    TblWorldMissions fresh{.playerID = country};
    fresh.missionCompleted.values.fill(1);
    return fresh;
}

void setBlockade(Vantor_Handler &h, int country, bool isBlockaded)
{
    if (TblBlockade *row = h.db.getBlockadeData())
        row->BlockadeData.set(country, isBlockaded);
}

bool checkZombie(const Vantor_Handler &h, int country)
{
    const TblCountry *row = h.db.getPlayerDataID(country);
    const TblZombies *zombies = row && row->Mode == mode::zombies ? h.db.getZombiesData() : nullptr;
    return zombies && zombies->ZombiesCountryData[country] == 1;
}

void setZombie(Vantor_Handler &h, int country, bool isZombie)
{
    if (TblZombies *row = h.db.getZombiesData())
        row->ZombiesCountryData.set(country, isZombie);
}

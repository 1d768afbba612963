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

Country countryOf(const World &world, int id) { return countryIn(world.db.getPlayerDataID(id)); }

Country ownCountry(const World &world)
{
    const int slot = world.severalHumans() ? world.playerTurn : 1;
    return slot > 0 ? countryIn(world.db.getPlayingPlayerData(slot)) : Country();
}

void store(World &world, const Country &country)
{
    if (country.PlayerID > 0)
        world.db.updatePlayerData(rowOf(country));
}

Cells<int> relationsOf(const World &world, int country)
{
    const TblRelations *row = world.db.getRelationsDataID(country);
    return row ? Cells<int>(row->RelationsCountryData) : Cells<int>();
}

int warsOf(const World &world, int country) { return Map::CountriesAtWar(relationsOf(world, country)); }
int landOf(const World &world, int country)
{
    return Map::CountryLandMass(relationsOf(world, country), country, countryOf(world, country).Mode);
}

int relation(const World &world, int from, int toward)
{
    const TblRelations *row = world.db.getRelationsDataID(from);
    return row ? row->RelationsCountryData[toward] : 0;
}

void setRelation(World &world, int from, int toward, int value)
{
    if (TblRelations *row = world.db.getRelationsDataID(from); row && toward > 0)
        row->RelationsCountryData.set(toward, value);
}

void relate(World &world, int a, int b, int level)
{
    if (relation(world, a, b) <= level::alliance)
        setRelation(world, a, b, level);
    if (relation(world, b, a) <= level::alliance)
        setRelation(world, b, a, level);
}

TblWorldMissions missionsOf(const World &world, int country)
{
    if (const TblWorldMissions *row = world.db.getWorldMissionsByID(country))
        return *row;
    TblWorldMissions fresh{.playerID = country};
    fresh.missionCompleted.values.fill(1);
    return fresh;
}

void setBlockade(World &world, int country, bool isBlockaded)
{
    if (TblBlockade *row = world.db.getBlockadeData())
        row->BlockadeData.set(country, isBlockaded);
}

bool checkZombie(const World &world, int country)
{
    const TblCountry *row = world.db.getPlayerDataID(country);
    const TblZombies *zombies = row && row->Mode == mode::zombies ? world.db.getZombiesData() : nullptr;
    return zombies && zombies->ZombiesCountryData[country] == 1;
}

void setZombie(World &world, int country, bool isZombie)
{
    if (TblZombies *row = world.db.getZombiesData())
        row->ZombiesCountryData.set(country, isZombie);
}

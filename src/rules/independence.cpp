#include "rules/independence.h"

#include "rules/borders.h"
#include "rules/player.h"
#include "state/country_data.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"

i64 freedCivilians(const Country &holder, int held)
{
    const i64 base = startIn(holder.Mode, held).cells[cell::Civilians];
    if (holder.Civilians > base)
        return base / 100 * 70;
    return holder.Civilians > 9'999'999   ? 1'000'000
           : holder.Civilians > 4'999'999 ? 500'000
           : holder.Civilians > 999'999   ? 100'000
                                          : 0;
}

void payFor(Country &holder, const Foundation &start)
{
    Country nobody;
    holder.Money -= start.price;
    handOver(holder, nobody, start.forces);
    for (int Country::*relation : relationsWithPowers)
        holder.*relation += holder.*relation < level::alliance;
}

void foundState(Country &country, Country &holder, i64 civilians, const Foundation &start)
{
    constexpr int Country::*gone[] = {&Country::Score,
                                      &Country::Reserves,
                                      &Country::Robots,
                                      &Country::AntiAir,
                                      &Country::UAVs,
                                      &Country::Ships,
                                      &Country::Submarines,
                                      &Country::AircraftCarriers,
                                      &Country::BallisticMissiles,
                                      &Country::TechEnergy,
                                      &Country::AntiBallisticMissiles,
                                      &Country::TechRobotics,
                                      &Country::TechSpace,
                                      &Country::TechArmyUpkeep,
                                      &Country::TechBanks,
                                      &Country::TechRobots,
                                      &Country::TechSeaInvasionOption,
                                      &Country::TechNuclearWarHead,
                                      &Country::TechBallistic,
                                      &Country::TechBiologicalWarHead,
                                      &Country::TechChemicalWarHead,
                                      &Country::TechAntiBallistic,
                                      &Country::TechAircraftCarriers};
    constexpr int Country::*firstLevels[] = {
        &Country::TechEducation,   &Country::TechAgriculture, &Country::TechScience,
        &Country::TechIndustry,    &Country::TechWelfare,     &Country::TechMilitaryIndustry,
        &Country::TechTroops,      &Country::TechAPCs,        &Country::TechTanks,
        &Country::TechAntiAir,     &Country::TechArtillery,   &Country::TechJets,
        &Country::TechHelicopters, &Country::TechUAVs,        &Country::TechShips,
        &Country::TechSubmarines,  &Country::TechEspionage,   &Country::TechCounterEspionage};
    for (int Country::*cell : gone)
        country.*cell = 0;
    for (int Country::*level : firstLevels)
        country.*level = 1;
    holder.Civilians -= civilians;
    holder.Rebels = std::max<i64>(holder.Rebels - civilians, 0);
    country.Money = start.money;
    country.Civilians = civilians;
    country.Rebels = 0;
    country.Troops = start.forces.Troops;
    country.APCs = start.forces.APCs;
    country.Tanks = start.forces.Tanks;
    country.Artillery = start.forces.Artillery;
    country.Helicopters = start.forces.Helicopters;
    country.Jets = start.forces.Jets;
}

/// Of the armies that stood there when the country fell, its landings, what was lent and who blockaded it, nothing is
/// left.
static void forgetOldWars(World &world, int country)
{
    BorderRow borders;
    borders.Country = bordersOf(world, country).Country;
    world.updateBordersDataAfterWar(country, borders);
    world.storeInvasions(country, {});
    forgetLoans(world, country);
    setBlockade(world, country, false);
}

/// A human whose country stands again plays on, or nobody would govern it.
static void returnToGame(World &world, int country)
{
    if (const int slot = world.severalHumans() ? slotOf(world, country) : 0)
        world.playerStatus[slot] = fate::playing;
    if (world.typeOfGamePlaying == gameKind::hotSeat)
        world.updateHotSeatPlayersDataDone();
}

void letGo(World &world, int holder, int freed)
{
    TblRelations *row = world.db.getRelationsDataID(freed);
    if (!row)
        return;
    Cells<int> &relations = row->RelationsCountryData;
    for (int country = 0; country <= countries; ++country) {
        const bool independent = relation(world, country, country) == level::itself;
        if (independent)
            setRelation(world, country, freed, level::neutral);
        // A country that was taken and is free again would otherwise look held for ever.
        if (independent || relations[country] <= level::alliance)
            relations.set(country, level::neutral);
    }
    relations.set(freed, level::itself);
    relations.set(holder, level::alliance);
    setRelation(world, holder, freed, level::alliance);
    forgetOldWars(world, freed);
    if (Map::checkIfNoSea(relationsOf(world, holder), holder)) // no fleet lies before its last coast any more
        setBlockade(world, holder, false);
    returnToGame(world, freed);
    world.updateMapUI = true;
}

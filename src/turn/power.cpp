#include "platform/random.h"
#include "rules/game_modes.h"
#include "rules/player.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/steps.h"

namespace {

void endDefeated(World &world, int country)
{
    if (!world.severalHumans())
        return;
    const int slot = markOut(world, country);
    if (world.typeOfGamePlaying == gameKind::hotSeat)
        world.updateHotSeatPlayersDataDone();
    else if (slot >= 1 && world.reportDefeat)
        world.reportDefeat(slot);
}

/// Protections run out, and the next choice of a general comes nearer.
void countDown(Country &X)
{
    constexpr int Country::*monthsLeft[] = {&Country::TechBlackout,        &Country::TechGasMasks,
                                            &Country::TechNuclearShelters, &Country::TechUzbekGuards,
                                            &Country::TechSafeBank,        &Country::GeneralsSelectTime};
    for (int Country::*months : monthsLeft)
        if (X.*months > 0)
            --(X.*months);
}

/// A country that no human plays; 0 when two draws find none.
int drawVictim(const World &world)
{
    for (int attempt = 1; attempt <= 2; ++attempt)
        if (const int country = static_cast<int>(drawBetween(1, countries)); !verifyHumanPlayer(world, country))
            return country;
    return 0;
}

/// Now and then one more country is infected, and all healthy ones go to war with it.
void spreadInfection(World &world, int difficulty)
{
    if (drawBetween(1, countryGetInfected(difficulty)) != 1)
        return;
    world.newlyInfectedCountryID = 0;
    const int victim = drawVictim(world);
    if (countryOf(world, victim).Civilians < 1 || checkZombie(world, victim))
        return;
    setZombie(world, victim, true);
    world.newlyInfectedCountryID = victim;
    for (int country = 1; country <= countries; ++country) {
        const TblCountry *row = world.db.getPlayerDataID(country);
        if (row && row->PlayerData[cell::Civilians] >= 1 && !checkZombie(world, country))
            relate(world, country, victim, level::war);
    }
}

} // namespace

void UpdatePower(World &world, int country)
{
    Country X = countryOf(world, country);
    int land = 0, owned = 0;
    if (X.Civilians < 1) {
        X.Civilians = 0;
        endDefeated(world, country);
    } else {
        if (warsOf(world, country) == 0)
            setBlockade(world, country, false);
        countDown(X);
        land = landOf(world, country);
        owned = Map::CountryOwned(relationsOf(world, country), country);
    }
    store(world, X);
    world.addPowerData(country, land, X.Civilians, X.Rebels, owned);
    if (country == countries && X.Mode == mode::zombies)
        spreadInfection(world, X.Difficulty);
}

#include "platform/random.h"
#include "rules/game_modes.h"
#include "rules/player.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/steps.h"

namespace {

void endDefeated(Vantor_Handler &h, int country)
{
    if (!h.severalHumans())
        return;
    const int slot = markOut(h, country);
    if (h.typeOfGamePlaying == gameKind::hotSeat)
        h.updateHotSeatPlayersDataDone();
    else if (slot >= 1 && h.reportDefeat)
        h.reportDefeat(slot);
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
int drawVictim(const Vantor_Handler &h)
{
    for (int attempt = 1; attempt <= 2; ++attempt)
        if (const int country = static_cast<int>(drawBetween(1, countries)); !verifyHumanPlayer(h, country))
            return country;
    return 0;
}

/// Now and then one more country is infected, and all healthy ones go to war with it.
void spreadInfection(Vantor_Handler &h, int difficulty)
{
    if (drawBetween(1, countryGetInfected(difficulty)) != 1)
        return;
    h.newlyInfectedCountryID = 0;
    const int victim = drawVictim(h);
    if (countryOf(h, victim).Civilians < 1 || checkZombie(h, victim))
        return;
    setZombie(h, victim, true);
    h.newlyInfectedCountryID = victim;
    for (int country = 1; country <= countries; ++country) {
        const TblCountry *row = h.db.getPlayerDataID(country);
        if (row && row->PlayerData[cell::Civilians] >= 1 && !checkZombie(h, country))
            relate(h, country, victim, level::war);
    }
}

} // namespace

void UpdatePower(Vantor_Handler &h, int country)
{
    Country X = countryOf(h, country);
    int land = 0, owned = 0;
    if (X.Civilians < 1) {
        X.Civilians = 0;
        endDefeated(h, country);
    } else {
        if (warsOf(h, country) == 0)
            setBlockade(h, country, false);
        countDown(X);
        land = landOf(h, country);
        owned = Map::CountryOwned(relationsOf(h, country), country);
    }
    store(h, X);
    h.addPowerData(country, land, X.Civilians, X.Rebels, owned);
    if (country == countries && X.Mode == mode::zombies)
        spreadInfection(h, X.Difficulty);
}

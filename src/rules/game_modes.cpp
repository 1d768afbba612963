#include "rules/game_modes.h"

#include "platform/random.h"
#include "rules/player.h"
#include "state/constants.h"
#include "state/rows.h"

namespace {

int anyCountry() { return static_cast<int>(drawBetween(1, countries)); }

/// The countries that humans have chosen for the game being built.
std::vector<int> chosenByHumans(const Vantor_Handler &h)
{
    if (!h.severalHumans())
        return {h.selectedCountryDone};
    return {h.countrySelect.values.begin() + 1, h.countrySelect.values.end()};
}

void everybodyAtWarWith(Vantor_Handler &h, int enemy)
{
    for (int country = 1; country <= countries; ++country)
        relate(h, country, enemy, level::war);
}

} // namespace

void divideBudget(Vantor_Handler &h)
{
    // In per cent: defence, economy, technology, diplomacy, espionage.
    constexpr std::array<int, 5> shares[] = {{},
                                             {15, 25, 25, 30, 5},
                                             {25, 20, 25, 23, 7},
                                             {30, 20, 20, 15, 15},
                                             {35, 20, 20, 10, 15},
                                             {35, 20, 20, 7, 18},
                                             {45, 15, 15, 5, 20}};
    const int chosen = h.custom[setting::aggressiveness];
    std::ranges::copy(shares[chosen >= 1 && chosen <= 6 ? chosen : 0], &h.custom[setting::budgetDefence]);
}

void createZombies(Vantor_Handler &h, int country)
{
    if (country == 0)
        country = anyCountry();
    // Three looks at each human's country; a redraw isn't compared with those before it.
    const std::vector<int> humans = chosenByHumans(h);
    for (int look = 1; look <= 3; ++look)
        for (const int human : humans)
            if (country == human)
                country = anyCountry();
    h.db.deleteZombiesData();
    h.db.addZombiesData({1, {}});
    setZombie(h, country, true);
    everybodyAtWarWith(h, country);
}

int totalTurnUntilFindCure(int difficulty)
{
    return Constants::totalTurnUntilFindCure[difficulty > 5 ? 1 : difficulty];
}
int countryGetInfected(int difficulty)
{
    constexpr PerDifficulty<int> months{{5, 4, 3, 2, 1}};
    return months[difficulty > 5 ? 1 : difficulty];
}
int allowSellFromSupplier(int difficulty)
{
    constexpr PerDifficulty<int> percent{{25, 20, 15, 10, 5}};
    return percent[difficulty > 5 ? 1 : difficulty];
}

bool checkUFO(const Vantor_Handler &h, int country)
{
    return country == h.ufoCountryID && countryOf(h, country).Mode == mode::ufoInvasion;
}

/// The invaders' technology and forces, by the game's difficulty.
static void armInvaders(Country &invaders)
{
    constexpr PerDifficulty<int> technology{{25, 35, 45, 55, 75}};
    constexpr PerDifficulty<int> troops{{250'000, 500'000, 750'000, 1'000'000, 2'500'000}};
    constexpr PerDifficulty<int> robots{{2500, 5000, 7500, 10'000, 25'000}};
    invaders.TechEnergy = 3;
    invaders.TechRobotics = 25;
    invaders.TechSpace = 15;
    invaders.TechScience = invaders.TechIndustry = invaders.TechArmyUpkeep = invaders.TechSeaInvasionOption = 90;
    invaders.TechEspionage = invaders.TechCounterEspionage = 90;
    invaders.TechAntiBallistic = 50;
    invaders.TechGasMasks = invaders.TechNuclearShelters = 360;
    invaders.AntiBallisticMissiles = 1000;
    if (invaders.Difficulty >= 1 && invaders.Difficulty <= 5) {
        invaders.TechTroops = invaders.TechRobots = technology[invaders.Difficulty];
        invaders.Troops = troops[invaders.Difficulty];
        invaders.Robots = robots[invaders.Difficulty];
    }
    invaders.IsPlayer = playedBy::invaders;
}

void createUFO(Vantor_Handler &h)
{
    const std::vector<int> humans = chosenByHumans(h);
    int country = anyCountry();
    while (std::ranges::find(humans, country) != humans.end())
        country = anyCountry();
    h.ufoCountryID = h.custom[setting::invader] = country;
    h.updateSandBoxInformation();
    everybodyAtWarWith(h, country);
    change(h, country, armInvaders);
}

bool CheckSpectatorGameEnd(const Vantor_Handler &h)
{
    return std::count(h.CheckActivePlayer.begin() + 1, h.CheckActivePlayer.end(), 1) < 2;
}

void UpdateApprovalRating(Vantor_Handler &h, int country, int points)
{
    if (!verifyHumanPlayer(h, country))
        return;
    int &approval = h.custom[setting::approval];
    approval = std::clamp(approval + points, 0, 100);
    h.updateSandBoxInformation();
}

void UpdateRulingTerm(Vantor_Handler &h, int country)
{
    if (!verifyHumanPlayer(h, country) || h.custom[setting::termLeft] <= 0)
        return;
    --h.custom[setting::termLeft];
    h.updateSandBoxInformation();
}

bool holdElection(Vantor_Handler &h)
{
    int &approval = h.custom[setting::approval];
    const bool isElected = drawBetween(1, 100) <= approval;
    approval = isElected ? approval : setting::votedOut;
    h.custom[setting::termLeft] = isElected ? Constants::electionTermTurns : 0;
    h.updateSandBoxInformation();
    return isElected;
}

bool isTemperChosen(const Vantor_Handler &h)
{
    return h.db.checkForSandbox() > 0 && h.custom[setting::aggressiveness] >= 1;
}

int temperOfComputers(const Vantor_Handler &h)
{
    if (const int chosen = h.custom[setting::aggressiveness]; isTemperChosen(h))
        return chosen <= 6 ? chosen : 1;
    const Country own = ownCountry(h);
    if (own.Difficulty != 2 && own.Mode == mode::equalCountries)
        return 3;
    return own.Difficulty >= 2 && own.Difficulty <= 5 ? own.Difficulty : 1;
}

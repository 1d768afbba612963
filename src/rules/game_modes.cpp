#include "rules/game_modes.h"

#include "platform/random.h"
#include "rules/player.h"
#include "state/constants.h"
#include "state/rows.h"

namespace {

int anyCountry() { return static_cast<int>(drawBetween(1, countries)); }

/// The countries that humans have chosen for the game being built.
std::vector<int> chosenByHumans(const World &world)
{
    if (!world.severalHumans())
        return {world.selectedCountryDone};
    return {world.countrySelect.values.begin() + 1, world.countrySelect.values.end()};
}

void everybodyAtWarWith(World &world, int enemy)
{
    for (int country = 1; country <= countries; ++country)
        relate(world, country, enemy, level::war);
}

} // namespace

void divideBudget(World &world)
{
    // In per cent: defence, economy, technology, diplomacy, espionage.
    constexpr std::array<int, 5> shares[] = {{},
                                             {15, 25, 25, 30, 5},
                                             {25, 20, 25, 23, 7},
                                             {30, 20, 20, 15, 15},
                                             {35, 20, 20, 10, 15},
                                             {35, 20, 20, 7, 18},
                                             {45, 15, 15, 5, 20}};
    const int chosen = world.custom[setting::aggressiveness];
    std::ranges::copy(shares[chosen >= 1 && chosen <= 6 ? chosen : 0], &world.custom[setting::budgetDefence]);
}

void createZombies(World &world)
{
    int country = anyCountry();
    // Three looks at each human's country; a redraw isn't compared with those before it.
    const std::vector<int> humans = chosenByHumans(world);
    for (int look = 1; look <= 3; ++look)
        for (const int human : humans)
            if (country == human)
                country = anyCountry();
    world.db.deleteZombiesData();
    world.db.addZombiesData({1, {}});
    setZombie(world, country, true);
    everybodyAtWarWith(world, country);
}

/// An unknown difficulty counts as easy.
static int byDifficulty(PerDifficulty<int> values, int difficulty) { return values[difficulty > 5 ? 1 : difficulty]; }

int totalTurnUntilFindCure(int difficulty) { return byDifficulty({{72, 84, 96, 108, 120}}, difficulty); }
int countryGetInfected(int difficulty) { return byDifficulty({{5, 4, 3, 2, 1}}, difficulty); }
int allowSellFromSupplier(int difficulty) { return byDifficulty({{25, 20, 15, 10, 5}}, difficulty); }

bool checkUFO(const World &world, int country)
{
    return country == world.ufoCountryID && countryOf(world, country).Mode == mode::ufoInvasion;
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

void createUFO(World &world)
{
    const std::vector<int> humans = chosenByHumans(world);
    int country = anyCountry();
    while (std::ranges::find(humans, country) != humans.end())
        country = anyCountry();
    world.ufoCountryID = world.custom[setting::invader] = country;
    world.updateSandBoxInformation();
    everybodyAtWarWith(world, country);
    change(world, country, armInvaders);
}

bool CheckSpectatorGameEnd(const World &world)
{
    return std::count(world.CheckActivePlayer.begin() + 1, world.CheckActivePlayer.end(), 1) < 2;
}

void UpdateApprovalRating(World &world, int country, int points)
{
    if (!verifyHumanPlayer(world, country))
        return;
    int &approval = world.custom[setting::approval];
    approval = std::clamp(approval + points, 0, 100);
    world.updateSandBoxInformation();
}

void UpdateRulingTerm(World &world, int country)
{
    if (!verifyHumanPlayer(world, country) || world.custom[setting::termLeft] <= 0)
        return;
    --world.custom[setting::termLeft];
    world.updateSandBoxInformation();
}

bool holdElection(World &world)
{
    int &approval = world.custom[setting::approval];
    const bool isElected = drawBetween(1, 100) <= approval;
    approval = isElected ? approval : setting::votedOut;
    world.custom[setting::termLeft] = isElected ? Constants::electionTermTurns : 0;
    world.updateSandBoxInformation();
    return isElected;
}

bool isTemperChosen(const World &world)
{
    return world.db.checkForSandbox() > 0 && world.custom[setting::aggressiveness] >= 1;
}

int temperOfComputers(const World &world)
{
    if (const int chosen = world.custom[setting::aggressiveness]; isTemperChosen(world))
        return chosen <= 6 ? chosen : 1;
    const Country own = ownCountry(world);
    if (own.Difficulty != 2 && own.Mode == mode::equalCountries)
        return 3;
    return own.Difficulty >= 2 && own.Difficulty <= 5 ? own.Difficulty : 1;
}

#include "platform/random.h"
#include "rules/borders.h"
#include "rules/choices.h"
#include "rules/operations.h"
#include "rules/player.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/steps.h"
#include "turn/war_operation.h"

namespace {

using enum operation::Number;
constexpr int anyWars = countries;

struct Choice {
    int upTo; // of 1000
    int operation;
    int wars; // at most so many under way
};
// clang-format off
constexpr Choice firstChoices[] = {
    {80, cyberAttack, anyWars}, {140, artilleryBarrage, anyWars}, {200, helicopterAttack, 2}, {250, navalAttack, 2},
    {310, droneAttack, anyWars}, {350, harbourRaid, anyWars}, {425, raidMissiles, anyWars},
    {500, submarineRaid, anyWars}, {575, blockade, 0}, {625, falseFlagRaid, 0}, {750, raidTroops, 2},
    {875, raidIndustry, 1}, {950, raidWarheads, 2}, {960, raidCivilians, 0}, {1000, hurricane, anyWars},
};
constexpr Choice secondChoices[] = {
    {250, cyberAttack, anyWars}, {450, navalAttack, anyWars}, {750, raidTroops, 2}, {990, raidIndustry, 0},
    {1000, raidCivilians, 0},
};
constexpr Choice lastChoices[] = {{500, helicopterAttack, 1}, {800, artilleryBarrage, anyWars}};
// clang-format on

/// The operation that a draw names; none when the country isn't able to.
const Operation *chooseOperation(const Country &X, int wars)
{
    const auto draw = drawBetween(1, 1000);
    for (const std::span<const Choice> choices :
         {std::span<const Choice>(firstChoices), {secondChoices}, {lastChoices}}) {
        const auto choice = std::ranges::find_if(choices, [draw](const Choice &band) { return draw <= band.upTo; });
        if (choice == choices.end() || wars > choice->wars)
            continue;
        const Operation &operation = operationNumbered(choice->operation);
        if (lacking(X, operation) == 0)
            return &operation;
    }
    return nullptr;
}

/// Nobody openly begins to raid a country twice as strong.
bool shiesAway(int operation, i64 power, const Country &target)
{
    const bool isOpen = operation != harbourRaid && operation != falseFlagRaid && operation != hurricane;
    return isOpen && power >= 1 && powerOf(target) / power >= 2;
}

/// One chance in ten to raid an unfriendly country.
void tryOperation(World &world, int country, int wars, i64 power)
{
    if (drawBetween(1, 100) > 10)
        return;
    const Country X = countryOf(world, country);
    const Operation *operation = chooseOperation(X, wars);
    if (!operation)
        return;
    const Cells<int> relations = relationsOf(world, country);
    const int target = selectRandomTargetCountryX(relations, country, 0, 4);
    if (target < 1)
        return;
    const Country Y = countryOf(world, target);
    if (outOfReach(X, *operation, bordersOf(world, country).Country[target] == 1) ||
        noCoastThere(*operation, relations, target) || protection(Y, *operation) ||
        (shiesAway(operation->id, power, Y) && world.db.countAttackNews(country, target) == 0))
        return;
    WarOperationSent(world, country, operation->id, target);
}

// Missiles

struct Programme {
    int missiles;
    int losses; // of its people, from which the country strikes in any case
};
constexpr Programme programmes[] = {{nuclearMissiles, 20}, {biologicalMissiles, 10}, {chemicalMissiles, 5}};

int worstMissiles(const Country &X)
{
    for (const Programme &programme : programmes)
        if (warheadReady(X, programme.missiles))
            return programme.missiles;
    return explosiveMissiles;
}

/// Strong armies with a navy and few enemies can do without the worst.
int usualMissiles(const Country &X, int wars)
{
    const bool army = X.Reserves > 100'000 || X.Troops > 100'000;
    const bool navy = X.Ships >= 1 || X.Submarines >= 1 || X.AircraftCarriers >= 1;
    return army && navy && wars <= 2 ? explosiveMissiles : worstMissiles(X);
}

int chooseMissiles(const Country &X, int wars)
{
    const i64 people = startOf(X).cells[cell::Civilians];
    const auto draw = drawBetween(1, 100);
    if (X.Civilians < people)
        for (const Programme &programme : programmes)
            if ((people - X.Civilians) / 100 >= programme.losses * (people / 100) &&
                warheadReady(X, programme.missiles))
                return programme.missiles;
    return draw <= 7 ? usualMissiles(X, wars) : 0;
}

/// What still works against the target's protections and is allowed in this game.
int effective(const World &world, int target, int missiles)
{
    const bool useless = protection(countryOf(world, target), operationNumbered(missiles)) != 0;
    return useless || world.custom[setting::massDestruction] == setting::removed ? explosiveMissiles : missiles;
}

/// At most one strike at an enemy, with all missiles. Who was hit this month strikes back with the best it
/// has.
void launchMissiles(World &world, int country)
{
    const Country X = countryOf(world, country);
    const int wars = warsOf(world, country);
    if (X.BallisticMissiles < 1 || wars < 1 || !stillStands(world, country))
        return;
    int missiles = chooseMissiles(X, wars);
    if (missiles == 0)
        return;
    if (missiles == explosiveMissiles && world.WarBallisticCID[country] >= 1)
        missiles = worstMissiles(X);
    const int target = selectRandomTargetCountryX(relationsOf(world, country), country, 0, 2);
    if (target < 1)
        return;
    world.WarBallisticCID[target] = X.BallisticMissiles;
    WarOperationSent(world, country, effective(world, target, missiles), target);
}

} // namespace

void PassTurnWarsStart(World &world, int country)
{
    const Country X = countryOf(world, country);
    if (world.CheckActivePlayer[country] != 1 || verifyHumanPlayer(world, country) || X.Civilians < 1)
        return;
    // Its wars and its power are those of before its first attack.
    const int wars = warsOf(world, country), attempts = Map::CountriesCanBomb(relationsOf(world, country));
    const i64 power = powerOf(X);
    for (int attempt = 1; attempt <= attempts; ++attempt)
        tryOperation(world, country, wars, power);
    launchMissiles(world, country);
}

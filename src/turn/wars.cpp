#include "platform/random.h"
#include "rules/player.h"
#include "state/map.h"
#include "turn/steps.h"
#include "turn/war_operation.h"

#include <optional>

namespace {

constexpr int artilleryBarrage = 108, seekAndDestroy = 109, deepSea = 111, commandoAttack = 123, hurricane = 130;
constexpr int anyWars = countries;

struct Choice {
    int upTo; // of 1000
    int operation;
    int wars; // at most so many under way
    bool (*able)(const Country &);
};
bool always(const Country &) { return true; }
template <auto unit, int least> bool has(const Country &X) { return X.*unit >= least; }

// clang-format off
constexpr Choice firstChoices[] = {
    {80, 113, anyWars, always},
    {140, artilleryBarrage, anyWars, has<&Country::Artillery, 24>},
    {200, seekAndDestroy, 2, has<&Country::Helicopters, 12>},
    {250, 110, 2, has<&Country::Ships, 1>},
    {310, 140, anyWars, has<&Country::UAVs, 12>},
    {350, deepSea, anyWars, has<&Country::Troops, 50>},
    {425, 112, anyWars, has<&Country::Jets, 50>},
    {500, 121, anyWars, has<&Country::Submarines, 3>},
    {575, 122, 0, [](const Country &X) { return X.Ships >= 5 && X.Submarines >= 5; }},
    {625, commandoAttack, 0, has<&Country::Troops, 50>},
    {750, 103, 2, has<&Country::Jets, 75>},
    {875, 104, 1, has<&Country::Jets, 50>},
    {950, 106, 2, has<&Country::Jets, 100>},
    {960, 105, 0, has<&Country::Jets, 25>},
    {1000, hurricane, anyWars, [](const Country &X) { return X.TechEnergy == 3 && X.Money >= 500; }},
};
constexpr Choice secondChoices[] = {
    {250, 113, anyWars, always},
    {450, 110, anyWars, has<&Country::Ships, 1>},
    {750, 103, 2, has<&Country::Jets, 75>},
    {990, 104, 0, has<&Country::Jets, 50>},
    {1000, 105, 0, has<&Country::Jets, 25>},
};
constexpr Choice lastChoices[] = {
    {500, seekAndDestroy, 1, has<&Country::Helicopters, 12>},
    {800, artilleryBarrage, anyWars, has<&Country::Artillery, 24>},
};
// clang-format on

/// The operation that a draw names; 0 when the country isn't able to.
int chooseOperation(const Country &X, int wars)
{
    const auto draw = generateNum(1000, 1);
    for (const std::span<const Choice> choices :
         {std::span<const Choice>(firstChoices), {secondChoices}, {lastChoices}}) {
        const auto choice = std::ranges::find_if(choices, [draw](const Choice &band) { return draw <= band.upTo; });
        if (choice != choices.end() && wars <= choice->wars && choice->able(X))
            return choice->operation;
    }
    return 0;
}

/// How the operation reaches the target (borderAction), if it can.
std::optional<int> wayTo(const Vantor_Handler &h, int operation, int target)
{
    enum { direct, acrossBorder, byAirAcrossBorder, fromCarriers };
    const bool border = h.bordersX.Country[target] == 1;
    switch (operation) {
    case artilleryBarrage:
    case seekAndDestroy:
    case deepSea:
    case commandoAttack: return border ? std::optional(acrossBorder) : std::nullopt;
    case 103:
    case 104:
    case 105:
    case 106:
    case 112:
    case 140:
        if (border)
            return byAirAcrossBorder;
        if (h.X.AircraftCarriers < 1)
            return std::nullopt;
        return h.X.TechAircraftCarriers >= 1 ? fromCarriers : direct;
    default: return direct;
    }
}

/// Nobody openly raids a country twice as strong, unless it has done so this month already.
bool shiesAway(Vantor_Handler &h, int operation, int target)
{
    if (operation == deepSea || operation == commandoAttack || operation == hurricane || h.attackerPower < 1)
        return false;
    return h.defenderPower / h.attackerPower >= 2 && h.db.countAttackNews(h.X.PlayerID, target) == 0;
}

void attack(Vantor_Handler &h, int operation, int target, int borderAction)
{
    h.selectedMission = operation;
    h.targetCountry = target;
    h.borderAction = borderAction;
    WarOperationSent(h);
}

/// One chance in ten to raid an unfriendly country. True when it was done.
bool tryOperation(Vantor_Handler &h, int wars)
{
    if (generateNum(100, 1) > 10)
        return false;
    const int operation = chooseOperation(h.X, wars);
    if (operation == 0)
        return false;
    const int country = h.X.PlayerID;
    const int target = Map::selectRandomTargetCountryX(h.relationsX.ID, country, 0, 4, country);
    if (target < 1)
        return false;
    h.getPlayingCountryDataY(target);
    const auto way = wayTo(h, operation, target);
    if (!way || shiesAway(h, operation, target) || (operation == hurricane && h.Y.TechBlackout >= 1))
        return false;
    attack(h, operation, target, *way);
    return true;
}

// Missiles

enum Warhead { none = 0, conventional = 5, chemical = 6, biological = 7, nuclear = 9 };

struct Programme {
    Warhead warhead;
    int Country::*progress;
    int ready;
    int losses; // of its people, from which the country strikes in any case
};
constexpr Programme programmes[] = {
    {nuclear, &Country::TechNuclearWarHead, 50, 20},
    {biological, &Country::TechBiologicalWarHead, 35, 10},
    {chemical, &Country::TechChemicalWarHead, 25, 5},
};

Warhead bestWarhead(const Country &X)
{
    for (const Programme &programme : programmes)
        if (X.*programme.progress == programme.ready)
            return programme.warhead;
    return conventional;
}

/// Strong armies with a navy and few enemies can do without the worst.
Warhead usualWarhead(const Country &X, int wars)
{
    const bool army = X.Reserves > 100'000 || X.Troops > 100'000;
    const bool navy = X.Ships >= 1 || X.Submarines >= 1 || X.AircraftCarriers >= 1;
    return army && navy && wars <= 2 ? conventional : bestWarhead(X);
}

Warhead chooseWarhead(const Country &X, int wars)
{
    const i64 people = startOf(X).cells[cell::Civilians];
    const auto draw = generateNum(100, 1);
    if (X.Civilians < people)
        for (const Programme &programme : programmes)
            if ((people - X.Civilians) / 100 >= programme.losses * (people / 100) &&
                X.*programme.progress == programme.ready)
                return programme.warhead;
    return draw <= 7 ? usualWarhead(X, wars) : none;
}

/// What still works against the target's protections and is allowed in this game.
Warhead effective(const Vantor_Handler &h, Warhead warhead)
{
    constexpr int removed = 2;
    const bool useless = warhead == nuclear ? h.Y.TechNuclearShelters >= 1 : h.Y.TechGasMasks >= 1;
    return useless || h.custom[8] == removed ? conventional : warhead;
}

/// At most one strike at an enemy, with all missiles. Who was hit this month strikes back with the best it
/// has.
void launchMissiles(Vantor_Handler &h, int wars)
{
    const int country = h.X.PlayerID;
    if (h.X.BallisticMissiles < 1 || wars < 1 || h.relationsX.ID[country] != 100 || h.X.Civilians < 1)
        return;
    Warhead warhead = chooseWarhead(h.X, wars);
    if (warhead == none)
        return;
    if (warhead == conventional && h.WarBallisticCID[country] >= 1)
        warhead = bestWarhead(h.X);
    const int target = Map::selectRandomTargetCountryX(h.relationsX.ID, country, 0, 2, country);
    if (target < 1)
        return;
    h.getPlayingCountryDataY(target);
    h.WarBallisticCID[target] = h.X.BallisticMissiles;
    attack(h, effective(h, warhead), target, 0);
}

} // namespace

void PassTurnWarsStart(Vantor_Handler &h, int country)
{
    if (h.CheckActivePlayer[country] != 1)
        return;
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
    if (verifyHumanPlayer(h, country) || h.X.Civilians < 1)
        return;
    int wars = Map::CountriesAtWar(h.relationsX.ID);
    const int attempts = Map::CountriesCanBomb(h.relationsX.ID);
    if (attempts >= 1)
        h.getBordersData(country);
    bool attacked = false;
    for (int attempt = 1; attempt <= attempts; ++attempt)
        attacked |= tryOperation(h, wars);
    if (attacked) {
        h.getPlayingCountryDataX(country);
        h.getPlayerRelationDataX(country);
        wars = Map::CountriesAtWar(h.relationsX.ID);
    }
    launchMissiles(h, wars);
}

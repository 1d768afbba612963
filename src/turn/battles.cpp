#include "platform/random.h"
#include "rules/borders.h"
#include "rules/full_scale_attack.h"
#include "rules/game_modes.h"
#include "rules/losing.h"
#include "rules/player.h"
#include "rules/prisoners.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/steps.h"

namespace {

/// One of the two countries at war.
struct Party {
    Country country;
    PerCountry<int> relations; ///< before its battles: they tell what it held
    BorderRow borders;

    int id() const { return country.PlayerID; }
};

Party partyOf(const World &world, int id)
{
    return {countryOf(world, id), relationsOf(world, id).perCountry(), bordersOf(world, id)};
}

void store(World &world, const Party &party)
{
    store(world, party.country);
    world.updateBordersDataAfterWar(party.id(), party.borders);
}

/// Fights with the armies that face each other. The survivors stand at the front again, those of a defender
/// against a landing at home.
WarReport fight(World &world, Party &X, Party &Y, bool seaInvasion)
{
    const bool fromHome = seaInvasion || Y.borders.Troops[X.id()] == 0;
    const LandForces homeX = landForces(X.country), homeY = fromHome ? LandForces() : landForces(Y.country);
    setLandForces(X.country, X.borders.forces(Y.id()));
    if (!fromHome)
        setLandForces(Y.country, Y.borders.forces(X.id()));

    const auto side = [](const Party &party) {
        return Side{.has = party.country,
                    .land = Map::CountryLandMass(party.relations, party.id(), party.country.Mode),
                    .hasCoast = !Map::checkIfNoSea(party.relations, party.id())};
    };
    WarResult result = FullScaleAttack(side(X), side(Y), seaInvasion);
    X.country = std::move(result.X);
    Y.country = std::move(result.Y);
    returnForcesFromWar(Y.id(), landForces(X.country), X.borders);
    setLandForces(X.country, homeX);
    if (!seaInvasion) {
        returnForcesFromWar(X.id(), landForces(Y.country), Y.borders);
        setLandForces(Y.country, homeY);
        if (verifyHumanPlayer(world, Y.id())) // he may not border on land that the attacker has only conquered
            Y.borders.Country[X.id()] = 1;
    }
    AddCapturedPoWs(world, Y.id(), X.id(), result.war.TroopsCapturedX);
    AddCapturedPoWs(world, X.id(), Y.id(), result.war.TroopsCapturedY);
    return std::move(result.war);
}

// Conquest

/// Those whom the loser held go home, and its own soldiers in the winner's hands become civilians there.
void freePrisoners(World &world, Country &winner, int loser)
{
    for (const TblPoW &row : world.db.GetRecordsByHolder(loser)) {
        if (row.countryPOWOriginID == winner.PlayerID)
            winner.Troops += row.countPOW;
        else
            change(world, row.countryPOWOriginID, [&](Country &home) { home.Troops += row.countPOW; });
        UpdatePoWCount(world, loser, row.countryPOWOriginID, 0);
    }
    for (const TblPoW &row : world.db.GetRecordsByOrigin(loser)) {
        if (row.countryPOWHolderID == winner.PlayerID && winner.Civilians >= 1)
            winner.Civilians += row.countPOW;
        UpdatePoWCount(world, row.countryPOWHolderID, loser, 0);
    }
}

/// What the loser held goes to the winner too. Gives the last of these countries.
int takeHoldings(World &world, const Party &loser, int ownerCode)
{
    int last = 0;
    for (int country = 1; country <= countries; ++country)
        if (loser.relations[country] == Map::ConquerCountry(loser.id())) {
            updateLosing(world, country, ownerCode);
            last = country;
        }
    return last;
}

/// Some of the people become rebels, and a little of the money can still be found.
void takePeopleAndMoney(World &world, Country &winner, Country &loser)
{
    const auto share = drawBetween(1, 15);
    const i64 rebels = loser.Civilians / 100 * share;
    winner.Civilians += loser.Civilians / 100 * (100 - share);
    winner.Rebels += rebels;
    if (rebels > 0)
        world.addGeneralNews(winner.PlayerID, generalNews::civiliansJoinedRebels, saturated(rebels));
    const i64 loot = loser.Money > 799'999 ? drawBetween(1, 39'999) : loser.Money / 100 * 5;
    winner.Money = saturated(winner.Money + loot);
    loser.Civilians = 0;
    loser.Money = 0;
}

void scoreConquest(const World &world, Country &winner, Country &loser)
{
    if (verifyHumanPlayer(world, winner.PlayerID))
        winner.Score = saturated(i64{winner.Score} + 1000);
    if (verifyHumanPlayer(world, loser.PlayerID))
        loser.Score = std::max(loser.Score - 1000, 0);
}

void conquer(World &world, Party &winner, Party &loser)
{
    const int ownerCode = Map::ConquerCountry(winner.id());
    updateLosing(world, loser.id(), ownerCode);
    freePrisoners(world, winner.country, loser.id());
    if (winner.country.Mode == mode::president)
        UpdateApprovalRating(world, winner.id(), 100);
    const int lastHolding = takeHoldings(world, loser, ownerCode);
    updateBordersForces(operation::bringEverythingBack, loser.id(), winner.country, winner.borders);
    returnForcesFromWar(winner.id(), {}, loser.borders);
    takePeopleAndMoney(world, winner.country, loser.country);
    scoreConquest(world, winner.country, loser.country);
    winner.borders = BorderRow(BordersOwnershipUpdate(loser.id(), lastHolding, winner.borders.cells()));
}

/// Who has lost its whole navy to a fleet that still swims is blockaded.
void blockade(World &world, const WarReport &war, int X, int Y)
{
    if (war.BlockadeX || war.BlockadeY)
        setBlockade(world, war.BlockadeX ? X : Y, true);
}

/// One battle of X with an enemy. Two neighbours fight once a month, whoever begins.
void battle(World &world, Party &X, int enemy, bool seaInvasion)
{
    constexpr int conquered = 10;
    if (world.CheckActivePlayer[X.id()] != 1 || world.db.countTotalWarNews(X.id(), enemy) > 0)
        return;
    Party Y = partyOf(world, enemy);
    const WarReport war = fight(world, X, Y, seaInvasion);
    if (war.LevelWinning < conquered)
        blockade(world, war, X.id(), enemy);
    else if (war.WarWin == 1)
        conquer(world, X, Y);
    else
        conquer(world, Y, X);
    store(world, X);
    store(world, Y);
    world.addWarNews(X.id(), enemy, seaInvasion ? operation::seaInvasion : operation::fullScaleBattle, war.WarWin, 0,
                     battleData(war));
}

/// Enemies overseas are fought only while no neighbour is one, and one at a time.
bool canFight(const Party &X, const PerCountry<int> &invasions)
{
    return Map::CountriesAtWarWithBorder(X.relations, X.borders.Country) >= 1 ||
           Map::CountriesAtWarWithSeaInvasion(X.relations, invasions) == 1;
}

} // namespace

void PassTurnTotalWarsStart(World &world, int country)
{
    if (world.CheckActivePlayer[country] != 1 || warsOf(world, country) == 0)
        return;
    Party X = partyOf(world, country);
    const PerCountry<int> invasions = invasionsOf(world, country);
    if (X.country.Civilians < 1 || !canFight(X, invasions))
        return;
    for (int enemy = 1; enemy <= countries; ++enemy) {
        const bool seaInvasion = invasions[enemy] == 1;
        const bool reached = X.borders.Country[enemy] == 1 || seaInvasion;
        if (enemy != country && X.relations[enemy] == level::war && reached && X.borders.Troops[enemy] > 0)
            battle(world, X, enemy, seaInvasion);
    }
}

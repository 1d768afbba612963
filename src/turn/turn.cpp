#include "turn/turn.h"

#include "rules/game_end.h"
#include "rules/player.h"
#include "rules/prisoners.h"
#include "state/rows.h"
#include "turn/repair.h"
#include "turn/steps.h"

namespace {

/// Marks the player who passes as out when his country has fallen.
void markFallenPasser(World &world)
{
    const int slot = world.playerTurn;
    if (slot >= 1 && slot <= world.playerStatus.count && world.countrySelect[slot] > 0 &&
        ownCountry(world).Civilians <= 0)
        world.playerStatus[slot] = fate::out;
}

void markDefeatedHumans(World &world)
{
    for (int country = 0; country <= countries; ++country)
        if (verifyHumanPlayer(world, country) && countryOf(world, country).Civilians <= 0)
            while (markOut(world, country) > 0) // empty slots share country 0
                ;
}

/// Whoever has just ended a month by his second turn in it has read what it has brought.
void rememberSecondTurn(World &world)
{
    int &country = world.custom[setting::playedTwice];
    if (const int before = std::exchange(country, world.repeatsMonth() ? ownCountry(world).PlayerID : 0);
        before != country)
        world.updateSandBoxInformation();
}

/// A pass in a game of several humans.
bool passAmongHumans(World &world)
{
    markFallenPasser(world);
    rememberSecondTurn(world);
    const bool isRepeated = world.repeatsMonth(), worldMoves = checkRunAI(world) || isRepeated;
    if (isRepeated)
        world.playerTurn = world.playersPlaying; // like every other, the next month begins with its first player
    world.playerTurn = getPlayingPlayer(world);
    world.initiateTurn = 0;
    if (worldMoves) {
        world.actualTurnNumber = world.gameTurnNumber;
        for (const int month : {world.gameTurnNumber - 1, sinceSecondTurn})
            world.db.forgetNewsOf(month);
        ++world.gameTurnNumber;
    }
    markDefeatedHumans(world);
    if (world.typeOfGamePlaying == gameKind::hotSeat)
        world.updateHotSeatPlayersDataDone();
    world.db.forgetOperations();
    return worldMoves;
}

} // namespace

bool beginPass(World &world)
{
    world.updateMapUI = true;
    world.getSandboxInformation();
    world.photos.clear();
    world.hasPurchasedWeaponsThisTurn = false;
    world.newlyInfectedCountryID = 0;

    const bool severalHumans =
        world.typeOfGamePlaying == gameKind::online ||
        (world.typeOfGamePlaying == gameKind::hotSeat && world.db.checkHotSeatPlayersTable() >= 1);
    if (severalHumans && !passAmongHumans(world))
        return false;
    if (world.severalHumans()) {
        world.db.forgetPower();
    } else {
        world.actualTurnNumber = ownCountry(world).TurnPass;
        world.db.beginMonth();
    }
    return true;
}

namespace {

void forAll(World &world, void (*step)(World &, int))
{
    for (int country = 1; country <= countries; ++country)
        step(world, country);
}

void liveMonth(World &world, int country)
{
    PassTurnStart(world, country);
    HandlePoWLogic(world, country);
}

} // namespace

void moveWorld(World &world)
{
    const SaveManager::Held untilTheMonthIsOver(world.saves);
    repairBorders(world); // countries may have fallen or been freed since
    world.WarBallisticCID = {};
    findActiveCountries(world);

    forAll(world, PassTurnWarsStart);
    forAll(world, liveMonth);
    forAll(world, PassTurnSpyStart);
    if (world.custom[setting::unitedNations] != setting::removed)
        forAll(world, PassTurnUN);
    forAll(world, PassTurnBordersCheck);
    forAll(world, PassTurnTotalWarsStart);
    world.updateMapUI = true;
    forAll(world, UpdatePower);
}

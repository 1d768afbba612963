#include "turn/turn.h"

#include "rules/game_end.h"
#include "rules/player.h"
#include "rules/prisoners.h"
#include "state/rows.h"
#include "turn/repair.h"
#include "turn/steps.h"

namespace {

/// Marks the player who passes as out when his country has fallen.
void markFallenPasser(Vantor_Handler &h)
{
    const int slot = h.playerTurn;
    if (slot >= 1 && slot <= h.playerStatus.count && h.countrySelect[slot] > 0 && ownCountry(h).Civilians <= 0)
        h.playerStatus[slot] = fate::out;
}

void markDefeatedHumans(Vantor_Handler &h)
{
    for (int country = 0; country <= countries; ++country)
        if (verifyHumanPlayer(h, country) && countryOf(h, country).Civilians <= 0)
            markOut(h, country);
}

/// Whoever has just ended a month by his second turn in it has read what it has brought.
void rememberSecondTurn(Vantor_Handler &h)
{
    int &country = h.custom[setting::playedTwice];
    if (const int before = std::exchange(country, h.repeatsMonth() ? ownCountry(h).PlayerID : 0); before != country)
        h.updateSandBoxInformation();
}

/// A pass in a game of several humans.
bool passAmongHumans(Vantor_Handler &h)
{
    markFallenPasser(h);
    rememberSecondTurn(h);
    const bool isRepeated = h.repeatsMonth(), worldMoves = checkRunAI(h) || isRepeated;
    if (isRepeated)
        h.playerTurn = h.playersPlaying; // like every other, the next month begins with its first player
    h.playerTurn = getPlayingPlayer(h);
    h.initiateTurn = 0;
    if (worldMoves) {
        h.actualTurnNumber = h.gameTurnNumber;
        h.db.forgetNewsOf(h.gameTurnNumber - 1);
        ++h.gameTurnNumber;
    }
    markDefeatedHumans(h);
    if (h.typeOfGamePlaying == gameKind::hotSeat)
        h.updateHotSeatPlayersDataDone();
    h.db.forgetOperations();
    return worldMoves;
}

} // namespace

bool beginPass(Vantor_Handler &h)
{
    h.updateMapUI = true;
    h.getSandboxInformation();
    h.photos.clear();
    h.hasPurchasedWeaponsThisTurn = false;
    h.newlyInfectedCountryID = 0;

    const bool severalHumans = h.typeOfGamePlaying == gameKind::online ||
                               (h.typeOfGamePlaying == gameKind::hotSeat && h.db.checkHotSeatPlayersTable() >= 1);
    if (severalHumans && !passAmongHumans(h))
        return false;
    if (h.severalHumans()) {
        h.db.forgetPower();
    } else {
        h.actualTurnNumber = ownCountry(h).TurnPass;
        h.db.beginMonth();
    }
    return true;
}

namespace {

void forAll(Vantor_Handler &h, void (*step)(Vantor_Handler &, int))
{
    for (int country = 1; country <= countries; ++country)
        step(h, country);
}

void liveMonth(Vantor_Handler &h, int country)
{
    PassTurnStart(h, country);
    HandlePoWLogic(h, country);
}

} // namespace

void moveWorld(Vantor_Handler &h)
{
    const SaveManager::Held untilTheMonthIsOver(h.saves);
    // The economy news repairs them when the player opens it; nobody need have done so since the last month.
    if (h.activateBordersFix)
        repairBorders(h);
    h.WarBallisticCID = {};
    findActiveCountries(h);
    h.activateBordersFix = true;

    forAll(h, PassTurnWarsStart);
    forAll(h, liveMonth);
    forAll(h, PassTurnSpyStart);
    if (h.custom[setting::unitedNations] != setting::removed)
        forAll(h, PassTurnUN);
    forAll(h, PassTurnBordersCheck);
    forAll(h, PassTurnTotalWarsStart);
    h.updateMapUI = true;
    forAll(h, UpdatePower);
}

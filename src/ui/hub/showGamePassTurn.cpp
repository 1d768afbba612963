#include "ui/hub/showGamePassTurn.h"

#include "turn/repair.h"
#include "turn/turn.h"

static constexpr int turnBegun = 100, turnDone = 4100;

/// Neither the next month nor the next player at this device shall find what one prepared and did not order.
static void forgetPlans(Vantor_Handler &h)
{
    static_cast<UnitedNations &>(h) = {};
    static_cast<Diplomacy &>(h) = {};
    static_cast<WarOperation &>(h) = {};
    if (h.severalHumans())
        h.quantityTechnologyBuy = 1;
}

showGamePassTurn::showGamePassTurn(Game &runningGame) : WaitingScreen(runningGame, turnDone) {}

void showGamePassTurn::activated()
{
    PlaySound("search.ogg", true);
    game.online.setTurnAside(); // until the server has the next game
    h.updateMapUI = h.sawRewardScreen = false;
    h.briefingIsDue = true;
    slider.setValue(0);
    updateScreenLanguage();
    start(passMonth());
}

Task showGamePassTurn::passMonth()
{
    co_await nextFrame();
    forgetPlans(h);
    if (beginPass(h)) {
        slider.setValue(turnBegun);
        co_await nextFrame();
        moveWorld(h);
    }
    repairBorders(h); // for who gives orders now: the one before him may have freed what he held
    slider.setValue(turnDone);
}

void showGamePassTurn::openNextScreen()
{
    h.updateMapUI = true;
    if (h.typeOfGamePlaying == gameKind::online) {
        game.online.PostGameMultiplayerUpdateGameData();
        return open(To::showGameMultiplayerOnlineGameLobby);
    }
    if (h.typeOfGamePlaying == gameKind::hotSeat)
        open(To::showGameMultiplayerLobby);
    else
        redirectToNewsScreen();
    game.saves.Save();
}

void showGamePassTurn::redirectToNewsScreen()
{
    h.selectedRegionDone = region::everywhere;
    open(To::showGameNewsEconomy);
}

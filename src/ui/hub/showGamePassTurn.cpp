#include "ui/hub/showGamePassTurn.h"

#include "state/animations.h"
#include "turn/turn.h"

static constexpr int turnBegun = 100, turnDone = 4100;

showGamePassTurn::showGamePassTurn(Game &runningGame) : WaitingScreen(runningGame, turnDone) {}

void showGamePassTurn::activated()
{
    constexpr int search = 13, myNumber = 21;
    PlaySound(std::string(GetOthersSoundByOP(search)), true);
    h.updateMapUI = h.hasPurchasedWeaponsThisTurn = h.sawRewardScreen = false;
    h.newlyInfectedCountryID = 0;
    h.showScreenNumber = myNumber;
    slider.setValue(0);
    updateScreenLanguage();
    start(passMonth());
}

Task showGamePassTurn::passMonth()
{
    co_await nextFrame();
    if (beginPass(h)) {
        slider.setValue(turnBegun);
        co_await nextFrame();
        moveWorld(h);
    }
    slider.setValue(turnDone);
}

void showGamePassTurn::openNextScreen()
{
    h.updateMapUI = true;
    if (h.typeOfGamePlaying == 2)
        open(To::showGameMultiplayerLobby);
    else
        redirectToNewsScreen();
    // The news repair the borders as they open; that belongs into the file.
    game.saves.Save();
}

void showGamePassTurn::redirectToNewsScreen()
{
    constexpr int economyNews = 10, allRegions = 7;
    h.showScreenNumber = economyNews;
    h.selectedRegionDone = allRegions;
    h.DCountryID = 0;
    open(To::showGameNewsEconomy);
}

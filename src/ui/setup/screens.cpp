#include "ui/setup/popMultiplayerContinue.h"
#include "ui/setup/popSinglePlayerContinue.h"
#include "ui/setup/showGamePassTurn.h"
#include "ui/setup/showGameStartMultiPlayerScreenNew.h"
#include "ui/setup/showGameStartNewLoading.h"
#include "ui/setup/showGameStartNewMultiplayer.h"
#include "ui/setup/showGameStartNewSinglePlayer.h"
#include "ui/setup/showGameStartScreen.h"
#include "ui/setup/showGameStartSinglePlayerScreen.h"

void addSetupScreens(Screens &screens) {
    screens.add<popMultiplayerContinue>(To::popMultiplayerContinue);
    screens.add<popSinglePlayerContinue>(To::popSinglePlayerContinue);
    screens.add<showGamePassTurn>(To::showGamePassTurn);
    screens.add<showGameStartMultiPlayerScreenNew>(To::showGameStartMultiPlayerScreenNew);
    screens.add<showGameStartNewLoading>(To::showGameStartNewLoading);
    screens.add<showGameStartNewMultiplayer>(To::showGameStartNewMultiplayer);
    screens.add<showGameStartNewSinglePlayer>(To::showGameStartNewSinglePlayer);
    screens.add<showGameStartScreen>(To::showGameStartScreen);
    screens.add<showGameStartSinglePlayerScreen>(To::showGameStartSinglePlayerScreen);
}

#include "ui/hub/menuSelectCountry.h"
#include "ui/hub/menuSelectMain.h"
#include "ui/hub/popActionInformation.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/hub/popErrorShow.h"
#include "ui/hub/showGameEconomy.h"
#include "ui/hub/showGameEnd.h"
#include "ui/hub/showGameLoading.h"
#include "ui/hub/showGameMainScreen.h"
#include "ui/hub/showGamePassTurn.h"

void addHubScreens(Screens &screens)
{
    screens.add<menuSelectCountry>(To::menuSelectCountry);
    screens.add<menuSelectMain>(To::menuSelectMain);
    screens.add<popActionInformation>(To::popActionInformation);
    screens.add<popEnterGameMessage>(To::popEnterGameMessage);
    screens.add<popErrorShow>(To::popErrorShow);
    screens.add<showGameEconomy>(To::showGameEconomy);
    screens.add<showGameEnd>(To::showGameEnd);
    screens.add<showGameLoading>(To::showGameLoading);
    screens.add<showGameMainScreen>(To::showGameMainScreen);
    screens.add<showGamePassTurn>(To::showGamePassTurn);
}

#include "ui/hub/menuSelectLanguage.h"
#include "ui/hub/menuSelectMain.h"
#include "ui/hub/menuSelectNews.h"
#include "ui/hub/menuSelectRegionScreen.h"
#include "ui/hub/popActionInformation.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/hub/popErrorShow.h"
#include "ui/hub/popExitGame.h"
#include "ui/hub/showGameCreditScreen.h"
#include "ui/hub/showGameEconomy.h"
#include "ui/hub/showGameEnd.h"
#include "ui/hub/showGameHighScore.h"
#include "ui/hub/showGameLoading.h"
#include "ui/hub/showGameMainScreen.h"

void addHubScreens(Screens &screens)
{
    screens.add<menuSelectLanguage>(To::menuSelectLanguage);
    screens.add<menuSelectMain>(To::menuSelectMain);
    screens.add<menuSelectNews>(To::menuSelectNews);
    screens.add<menuSelectRegionScreen>(To::menuSelectRegionScreen);
    screens.add<popActionInformation>(To::popActionInformation);
    screens.add<popEnterGameMessage>(To::popEnterGameMessage);
    screens.add<popErrorShow>(To::popErrorShow);
    screens.add<popExitGame>(To::popExitGame);
    screens.add<showGameCreditScreen>(To::showGameCreditScreen);
    screens.add<showGameEconomy>(To::showGameEconomy);
    screens.add<showGameEnd>(To::showGameEnd);
    screens.add<showGameHighScore>(To::showGameHighScore);
    screens.add<showGameLoading>(To::showGameLoading);
    screens.add<showGameMainScreen>(To::showGameMainScreen);
}

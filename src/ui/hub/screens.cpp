#include "ui/hub/menuSelectLanguage.h"
#include "ui/hub/menuSelectMain.h"
#include "ui/hub/menuSelectNews.h"
#include "ui/hub/menuSelectRegionScreen.h"
#include "ui/hub/popEnterGameMessage.h"
#include "ui/hub/popExitGame.h"
#include "ui/hub/showGameCreditScreen.h"
#include "ui/hub/showGameMainScreen.h"

void addHubScreens(Screens &screens)
{
    screens.add<menuSelectLanguage>(To::menuSelectLanguage);
    screens.add<menuSelectMain>(To::menuSelectMain);
    screens.add<menuSelectNews>(To::menuSelectNews);
    screens.add<menuSelectRegionScreen>(To::menuSelectRegionScreen);
    screens.add<popEnterGameMessage>(To::popEnterGameMessage);
    screens.add<popExitGame>(To::popExitGame);
    screens.add<showGameCreditScreen>(To::showGameCreditScreen);
    screens.add<showGameMainScreen>(To::showGameMainScreen);
}

#include "ui/hub/popExitGame.h"
#include "ui/hub/showGameCreditScreen.h"

void addHubScreens(Screens &screens)
{
    screens.add<popExitGame>(To::popExitGame);
    screens.add<showGameCreditScreen>(To::showGameCreditScreen);
}

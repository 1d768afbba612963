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
    screens.add<menuSelectCountry>();
    screens.add<menuSelectMain>();
    screens.add<popActionInformation>();
    screens.add<popEnterGameMessage>();
    screens.add<popErrorShow>();
    screens.add<showGameEconomy>();
    screens.add<showGameEnd>();
    screens.add<showGameLoading>();
    screens.add<showGameMainScreen>();
    screens.add<showGamePassTurn>();
}

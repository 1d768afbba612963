#include "ui/setup/menuSelectDifficulty.h"
#include "ui/setup/menuSelectHumanSelection.h"
#include "ui/setup/menuSelectMode.h"
#include "ui/setup/menuSelectScenario.h"
#include "ui/setup/rule_menu.h"
#include "ui/setup/showGameStartNewLoading.h"
#include "ui/setup/showGameStartNewMultiplayer.h"
#include "ui/setup/showGameStartNewSinglePlayer.h"
#include "ui/setup/showGameWorldStatistics.h"

void addSetupScreens(Screens &screens)
{
    addRuleMenus(screens);
    screens.add<menuSelectDifficulty>();
    screens.add<menuSelectHumanSelection>();
    screens.add<menuSelectMode>();
    screens.add<menuSelectScenario>();
    screens.add<showGameStartNewLoading>();
    screens.add<showGameStartNewMultiplayer>();
    screens.add<showGameStartNewSinglePlayer>();
    screens.add<showGameWorldStatistics>();
}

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
    screens.add<menuSelectDifficulty>(To::menuSelectDifficulty);
    screens.add<menuSelectHumanSelection>(To::menuSelectHumanSelection);
    screens.add<menuSelectMode>(To::menuSelectMode);
    screens.add<menuSelectScenario>(To::menuSelectScenario);
    screens.add<showGameStartNewLoading>(To::showGameStartNewLoading);
    screens.add<showGameStartNewMultiplayer>(To::showGameStartNewMultiplayer);
    screens.add<showGameStartNewSinglePlayer>(To::showGameStartNewSinglePlayer);
    screens.add<showGameWorldStatistics>(To::showGameWorldStatistics);
}

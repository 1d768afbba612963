#include "ui/setup/menuKeyboard.h"
#include "ui/setup/menuSelectCountry.h"
#include "ui/setup/menuSelectDifficulty.h"
#include "ui/setup/menuSelectHumanSelection.h"
#include "ui/setup/menuSelectMode.h"
#include "ui/setup/menuSelectScenario.h"
#include "ui/setup/popClearGameCache.h"
#include "ui/setup/popFixGameData.h"
#include "ui/setup/popLoadGame.h"
#include "ui/setup/popMultiplayerContinue.h"
#include "ui/setup/popSaveGame.h"
#include "ui/setup/popSinglePlayerContinue.h"
#include "ui/setup/rule_menu.h"
#include "ui/setup/showAchievementsScreen.h"
#include "ui/setup/showGamePassTurn.h"
#include "ui/setup/showGameSettings.h"
#include "ui/setup/showGameStartMultiPlayerScreenNew.h"
#include "ui/setup/showGameStartNewLoading.h"
#include "ui/setup/showGameStartNewMultiplayer.h"
#include "ui/setup/showGameStartNewSinglePlayer.h"
#include "ui/setup/showGameStartScreen.h"
#include "ui/setup/showGameStartSinglePlayerScreen.h"
#include "ui/setup/showGameWorldStatistics.h"

void addSetupScreens(Screens &screens)
{
    addRuleMenus(screens);
    screens.add<menuKeyboard>(To::menuKeyboard);
    screens.add<menuSelectCountry>(To::menuSelectCountry);
    screens.add<menuSelectDifficulty>(To::menuSelectDifficulty);
    screens.add<menuSelectHumanSelection>(To::menuSelectHumanSelection);
    screens.add<menuSelectMode>(To::menuSelectMode);
    screens.add<menuSelectScenario>(To::menuSelectScenario);
    screens.add<popClearGameCache>(To::popClearGameCache);
    screens.add<popFixGameData>(To::popFixGameData);
    screens.add<popLoadGame>(To::popLoadGame);
    screens.add<popMultiplayerContinue>(To::popMultiplayerContinue);
    screens.add<popSaveGame>(To::popSaveGame);
    screens.add<popSinglePlayerContinue>(To::popSinglePlayerContinue);
    screens.add<showAchievementsScreen>(To::showAchievementsScreen);
    screens.add<showGamePassTurn>(To::showGamePassTurn);
    screens.add<showGameSettings>(To::showGameSettings);
    screens.add<showGameStartMultiPlayerScreenNew>(To::showGameStartMultiPlayerScreenNew);
    screens.add<showGameStartNewLoading>(To::showGameStartNewLoading);
    screens.add<showGameStartNewMultiplayer>(To::showGameStartNewMultiplayer);
    screens.add<showGameStartNewSinglePlayer>(To::showGameStartNewSinglePlayer);
    screens.add<showGameStartScreen>(To::showGameStartScreen);
    screens.add<showGameStartSinglePlayerScreen>(To::showGameStartSinglePlayerScreen);
    screens.add<showGameWorldStatistics>(To::showGameWorldStatistics);
}

#include "ui/start/menuKeyboard.h"
#include "ui/start/menuSelectLanguage.h"
#include "ui/start/popAlreadyOpen.h"
#include "ui/start/popClearGameCache.h"
#include "ui/start/popExitGame.h"
#include "ui/start/popFixGameData.h"
#include "ui/start/popLoadGame.h"
#include "ui/start/popMultiplayerContinue.h"
#include "ui/start/popSaveGame.h"
#include "ui/start/popSinglePlayerContinue.h"
#include "ui/start/showAchievementsScreen.h"
#include "ui/start/showGameCreditScreen.h"
#include "ui/start/showGameHighScore.h"
#include "ui/start/showGameSettings.h"
#include "ui/start/showGameStartMultiPlayerScreenNew.h"
#include "ui/start/showGameStartScreen.h"
#include "ui/start/showGameStartSinglePlayerScreen.h"

void addStartScreens(Screens &screens)
{
    screens.add<menuKeyboard>(To::menuKeyboard);
    screens.add<menuSelectLanguage>(To::menuSelectLanguage);
    screens.add<popAlreadyOpen>(To::popAlreadyOpen);
    screens.add<popClearGameCache>(To::popClearGameCache);
    screens.add<popExitGame>(To::popExitGame);
    screens.add<popFixGameData>(To::popFixGameData);
    screens.add<popLoadGame>(To::popLoadGame);
    screens.add<popMultiplayerContinue>(To::popMultiplayerContinue);
    screens.add<popSaveGame>(To::popSaveGame);
    screens.add<popSinglePlayerContinue>(To::popSinglePlayerContinue);
    screens.add<showAchievementsScreen>(To::showAchievementsScreen);
    screens.add<showGameCreditScreen>(To::showGameCreditScreen);
    screens.add<showGameHighScore>(To::showGameHighScore);
    screens.add<showGameSettings>(To::showGameSettings);
    screens.add<showGameStartMultiPlayerScreenNew>(To::showGameStartMultiPlayerScreenNew);
    screens.add<showGameStartScreen>(To::showGameStartScreen);
    screens.add<showGameStartSinglePlayerScreen>(To::showGameStartSinglePlayerScreen);
}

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
    screens.add<menuKeyboard>();
    screens.add<menuSelectLanguage>();
    screens.add<popAlreadyOpen>();
    screens.add<popClearGameCache>();
    screens.add<popExitGame>();
    screens.add<popFixGameData>();
    screens.add<popLoadGame>();
    screens.add<popMultiplayerContinue>();
    screens.add<popSaveGame>();
    screens.add<popSinglePlayerContinue>();
    screens.add<showAchievementsScreen>();
    screens.add<showGameCreditScreen>();
    screens.add<showGameHighScore>();
    screens.add<showGameSettings>();
    screens.add<showGameStartMultiPlayerScreenNew>();
    screens.add<showGameStartScreen>();
    screens.add<showGameStartSinglePlayerScreen>();
}

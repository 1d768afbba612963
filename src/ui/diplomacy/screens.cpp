#include "ui/diplomacy/menuSelectDiplomacyAction.h"
#include "ui/diplomacy/menuSelectDiplomacyMain.h"
#include "ui/diplomacy/menuSelectDiplomacyNews.h"
#include "ui/diplomacy/menuSelectImproveRelations.h"
#include "ui/diplomacy/menuSelectPoWAction.h"
#include "ui/diplomacy/menuSelectUNAction.h"
#include "ui/diplomacy/menuUnitedNationsBribeCiv.h"
#include "ui/diplomacy/menuUnitedNationsBribePool.h"
#include "ui/diplomacy/popMilitaryAssistance.h"
#include "ui/diplomacy/showGameDiplomacy.h"
#include "ui/diplomacy/showGameDiplomacyResults.h"
#include "ui/diplomacy/showGamePoW.h"
#include "ui/diplomacy/showGameUnitedNations.h"
#include "ui/diplomacy/showGameUnitedNationsList.h"
#include "ui/diplomacy/showGameUnitedNationsResolutionView.h"
#include "ui/diplomacy/showGameUnitedNationsVotes.h"

void addDiplomacyScreens(Screens &screens)
{
    screens.add<menuSelectDiplomacyAction>(To::menuSelectDiplomacyAction);
    screens.add<menuSelectDiplomacyMain>(To::menuSelectDiplomacyMain);
    screens.add<menuSelectDiplomacyNews>(To::menuSelectDiplomacyNews);
    screens.add<menuSelectImproveRelations>(To::menuSelectImproveRelations);
    screens.add<menuSelectPoWAction>(To::menuSelectPoWAction);
    screens.add<menuSelectUNAction>(To::menuSelectUNAction);
    screens.add<menuUnitedNationsBribeCiv>(To::menuUnitedNationsBribeCiv);
    screens.add<menuUnitedNationsBribePool>(To::menuUnitedNationsBribePool);
    screens.add<popMilitaryAssistance>(To::popMilitaryAssistance);
    screens.add<showGameDiplomacy>(To::showGameDiplomacy);
    screens.add<showGameDiplomacyResults>(To::showGameDiplomacyResults);
    screens.add<showGamePoW>(To::showGamePoW);
    screens.add<showGameUnitedNations>(To::showGameUnitedNations);
    screens.add<showGameUnitedNationsList>(To::showGameUnitedNationsList);
    screens.add<showGameUnitedNationsResolutionView>(To::showGameUnitedNationsResolutionView);
    screens.add<showGameUnitedNationsVotes>(To::showGameUnitedNationsVotes);
}

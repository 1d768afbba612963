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
    screens.add<menuSelectDiplomacyAction>();
    screens.add<menuSelectDiplomacyMain>();
    screens.add<menuSelectDiplomacyNews>();
    screens.add<menuSelectImproveRelations>();
    screens.add<menuSelectPoWAction>();
    screens.add<menuSelectUNAction>();
    screens.add<menuUnitedNationsBribeCiv>();
    screens.add<menuUnitedNationsBribePool>();
    screens.add<popMilitaryAssistance>();
    screens.add<showGameDiplomacy>();
    screens.add<showGameDiplomacyResults>();
    screens.add<showGamePoW>();
    screens.add<showGameUnitedNations>();
    screens.add<showGameUnitedNationsList>();
    screens.add<showGameUnitedNationsResolutionView>();
    screens.add<showGameUnitedNationsVotes>();
}

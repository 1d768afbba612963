#include "ui/news/menuSelectNews.h"
#include "ui/news/showGameNewsEconomy.h"
#include "ui/news/showGameNewsGeneral.h"
#include "ui/news/showGameNewsRelations.h"
#include "ui/news/showGameNewsReward.h"
#include "ui/news/showGameNewsSpy.h"
#include "ui/news/showGameNewsSpyResults.h"
#include "ui/news/showGameNewsWar.h"
#include "ui/news/showGameNewsWarResults.h"

void addNewsScreens(Screens &screens)
{
    screens.add<menuSelectNews>(To::menuSelectNews);
    screens.add<showGameNewsEconomy>(To::showGameNewsEconomy);
    screens.add<showGameNewsGeneral>(To::showGameNewsGeneral);
    screens.add<showGameNewsRelations>(To::showGameNewsRelations);
    screens.add<showGameNewsReward>(To::showGameNewsReward);
    screens.add<showGameNewsSpy>(To::showGameNewsSpy);
    screens.add<showGameNewsSpyResults>(To::showGameNewsSpyResults);
    screens.add<showGameNewsWar>(To::showGameNewsWar);
    screens.add<showGameNewsWarResults>(To::showGameNewsWarResults);
}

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
    screens.add<menuSelectNews>();
    screens.add<showGameNewsEconomy>();
    screens.add<showGameNewsGeneral>();
    screens.add<showGameNewsRelations>();
    screens.add<showGameNewsReward>();
    screens.add<showGameNewsSpy>();
    screens.add<showGameNewsSpyResults>();
    screens.add<showGameNewsWar>();
    screens.add<showGameNewsWarResults>();
}

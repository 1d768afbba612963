#include "ui/war/menuSelectSpyMission.h"
#include "ui/war/showGameRanksAndPower.h"
#include "ui/war/showGameSpyCenter.h"
#include "ui/war/showGameWarRoomGenerals.h"

void addWarScreens(Screens &screens)
{
    screens.add<menuSelectSpyMission>(To::menuSelectSpyMission);
    screens.add<showGameRanksAndPower>(To::showGameRanksAndPower);
    screens.add<showGameSpyCenter>(To::showGameSpyCenter);
    screens.add<showGameWarRoomGenerals>(To::showGameWarRoomGenerals);
}

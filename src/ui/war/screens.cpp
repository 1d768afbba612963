#include "ui/war/menuSelectQuantityBallistic.h"
#include "ui/war/menuSelectSpyMission.h"
#include "ui/war/menuSelectWarAction.h"
#include "ui/war/showGameRanksAndPower.h"
#include "ui/war/showGameSpyCenter.h"
#include "ui/war/showGameWarRoom.h"
#include "ui/war/showGameWarRoomBorders.h"
#include "ui/war/showGameWarRoomBordersUAV.h"
#include "ui/war/showGameWarRoomGenerals.h"

void addWarScreens(Screens &screens)
{
    screens.add<menuSelectQuantityBallistic>(To::menuSelectQuantityBallistic);
    screens.add<menuSelectSpyMission>(To::menuSelectSpyMission);
    screens.add<menuSelectWarAction>(To::menuSelectWarAction);
    screens.add<showGameRanksAndPower>(To::showGameRanksAndPower);
    screens.add<showGameSpyCenter>(To::showGameSpyCenter);
    screens.add<showGameWarRoom>(To::showGameWarRoom);
    screens.add<showGameWarRoomBorders>(To::showGameWarRoomBorders);
    screens.add<showGameWarRoomBordersUAV>(To::showGameWarRoomBordersUAV);
    screens.add<showGameWarRoomGenerals>(To::showGameWarRoomGenerals);
}

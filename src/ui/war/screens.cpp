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
    screens.add<menuSelectQuantityBallistic>();
    screens.add<menuSelectSpyMission>();
    screens.add<menuSelectWarAction>();
    screens.add<showGameRanksAndPower>();
    screens.add<showGameSpyCenter>();
    screens.add<showGameWarRoom>();
    screens.add<showGameWarRoomBorders>();
    screens.add<showGameWarRoomBordersUAV>();
    screens.add<showGameWarRoomGenerals>();
}

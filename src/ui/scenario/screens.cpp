#include "ui/scenario/popSetAllianceName.h"
#include "ui/scenario/popSetCustomScenarioName.h"
#include "ui/scenario/scenario_menu.h"
#include "ui/scenario/showGameAllianceMain.h"
#include "ui/scenario/showGameAllianceSelectFlags.h"
#include "ui/scenario/showGameCustomScenarioMain.h"
#include "ui/scenario/showGameCustomScenarioRelationsMain.h"
#include "ui/scenario/slot_menu.h"

void addScenarioScreens(Screens &screens)
{
    screens.add<popSetAllianceName>();
    screens.add<popSetCustomScenarioName>();
    screens.add<showGameAllianceMain>();
    screens.add<showGameAllianceSelectFlags>();
    screens.add<showGameCustomScenarioMain>();
    screens.add<showGameCustomScenarioRelationsMain>();
    screens.add<SlotMenu>(To::menuSelectCustomScenarioLoad);
    screens.add<SlotMenu>(To::menuSelectCustomScenarioSave);
    addScenarioMenus(screens);
}

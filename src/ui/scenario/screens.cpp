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
    screens.add<popSetAllianceName>(To::popSetAllianceName);
    screens.add<popSetCustomScenarioName>(To::popSetCustomScenarioName);
    screens.add<showGameAllianceMain>(To::showGameAllianceMain);
    screens.add<showGameAllianceSelectFlags>(To::showGameAllianceSelectFlags);
    screens.add<showGameCustomScenarioMain>(To::showGameCustomScenarioMain);
    screens.add<showGameCustomScenarioRelationsMain>(To::showGameCustomScenarioRelationsMain);
    screens.add<SlotMenu>(To::menuSelectCustomScenarioLoad);
    screens.add<SlotMenu>(To::menuSelectCustomScenarioSave);
    addScenarioMenus(screens);
}

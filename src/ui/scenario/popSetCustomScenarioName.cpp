#include "ui/scenario/popSetCustomScenarioName.h"

#include "state/scenario_record.h"
#include "ui/framework/setups.h"

void popSetCustomScenarioName::redrawMessage(const Texts &texts)
{
    const ScenarioSlot &slot = h.customScenarioSave[h.selectedCustomScenario];
    title = texts[Text::GAMEUPDATE1566];
    popMessage = texts[Text::GAMEUPDATE1568];
    input = texts[Text::GAMEUPDATE1567];
    input.setValue(slot.CustomScenarioSaveName);
    back = texts[Text::GAMEUPDATE1513];
    answerNo = texts[Text::close];
    answerYes = texts[Text::GAMEUPDATE1569];
    answerYes.setRole(slot.CustomScenarioSaveSet != 0 ? Role::Danger : Role::Next);
}

void popSetCustomScenarioName::clickYes()
{
    h.customScenarioSave[h.selectedCustomScenario] = {1, input.value(), scenarioRecord(h)};
    h.updateCustomScenarioInformation();
    h.customScenarioChange = h.customScenarioSet = 1;
    open(setupOf(h.typeOfGamePlaying).screen);
}

#include "ui/scenario/popSetCustomScenarioName.h"

#include "state/scenario_record.h"
#include "ui/framework/setups.h"

void popSetCustomScenarioName::redrawMessage(const Texts &texts)
{
    const ScenarioSlot &slot = h.customScenarioSave[h.selectedCustomScenario];
    title = texts[Text::name_the_scenario];
    popMessage = texts[Text::about_scenario_name];
    input = texts[Text::scenario_name];
    input.setValue(slot.CustomScenarioSaveName);
    back = texts[Text::custom_scenario];
    answerNo = texts[Text::close];
    answerYes = texts[Text::save];
    answerYes.setRole(slot.CustomScenarioSaveSet != 0 ? Role::Danger : Role::Next);
}

void popSetCustomScenarioName::clickYes()
{
    h.customScenarioSave[h.selectedCustomScenario] = {1, input.value(), scenarioRecord(h)};
    h.updateCustomScenarioInformation();
    h.customScenarioChange = h.customScenarioSet = 1;
    const To setup = setupOf(h.typeOfGamePlaying).screen;
    if (game.saves.hasSaved())
        open(setup);
    else
        openMessage(message::notSaved, setup);
}

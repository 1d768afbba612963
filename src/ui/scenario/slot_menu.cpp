#include "ui/scenario/slot_menu.h"

#include "state/scenario_record.h"

void SlotMenu::redrawOptions(const Texts &texts)
{
    h.getCustomScenarioInformation();
    title = texts[isForLoading() ? Text::load_scenario : Text::save_scenario];
    back = texts[Text::custom_scenario];
    std::vector<Row> rows;
    for (int slot = 1; slot <= h.customScenarioSave.count; ++slot) {
        const ScenarioSlot &kept = h.customScenarioSave[slot];
        const bool isUsed = kept.CustomScenarioSaveSet != 0;
        rows.push_back({.title = isUsed ? kept.CustomScenarioSaveName : texts[Text::empty_slot],
                        .detail = std::to_string(slot),
                        .press = [this, slot] { select(slot); },
                        .enabled = isUsed || !isForLoading()});
    }
    options.setRows(std::move(rows));
}

void SlotMenu::select(int slot)
{
    if (!isForLoading()) {
        h.selectedCustomScenario = slot;
        return open(To::popSetCustomScenarioName);
    }
    readScenarioRecord(h, h.customScenarioSave[slot].CustomScenarioSaveData);
    h.gameScenario = customScenario;
    h.customScenarioChange = h.customScenarioSet = 1;
    goBack();
}

#include "ui/war/menuSelectWarAction.h"

#include "ui/war/operation_row.h"

void menuSelectWarAction::redrawOptions(const Texts &texts)
{
    h.getPlayingCountryData();
    h.getSandboxInformation();
    menuTitle = texts[Text::select];
    ExitIcon = texts[Text::war_room];
    std::vector<Row> rows;
    for (const int operation : operationsOffered(h, h.X.PlayerID, h.windowType)) {
        rows.push_back(operationRow(texts, h, {h.X.PlayerID, h.targetCountry, operation}));
        rows.back().chosen = operation == h.selectedMission;
        rows.back().press = [this, operation] { selectedWarAction(operation); };
    }
    options.setRows(std::move(rows));
}

void menuSelectWarAction::selectedWarAction(int operation)
{
    if (game.saves.PlayerSettings().gameHelp) {
        StopSound();
        return describe(subject::operation, operation);
    }
    h.selectedMission = operation;
    goBack();
}

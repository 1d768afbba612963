#include "ui/setup/menuSelectMode.h"

#include "rules/game_modes.h"

void menuSelectMode::redrawOptions(const Texts &texts)
{
    h.getTokensInformation();
    menuTitle = texts[Text::GAMEUPDATE2000];
    std::vector<Row> rows;
    for (int mode = 1; mode <= 9; ++mode)
        rows.push_back({.title = selectedGameModeText(mode),
                        .pictures = {{.picture = selectedGameModeImage(mode)}},
                        .press = [this, mode] { selectedMode(mode); }});
    options.setRows(std::move(rows));
}

void menuSelectMode::selectedMode(int mode)
{
    constexpr int describedMode = 10;
    StopSound();
    h.selectedModeDone = mode;
    if (mode != mode::scenario)
        h.gameScenario = 0;
    if (mode <= mode::scenario || !game.saves.PlayerSettings().gameHelp)
        return goBack();
    h.optionInformationScreen = describedMode;
    h.optionInformationType = mode;
    open(To::popActionInformation);
}

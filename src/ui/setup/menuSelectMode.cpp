#include "ui/setup/menuSelectMode.h"

#include "rules/game_modes.h"

/// In the order of their numbers.
static constexpr Text aboutModes[] = {Text::MAINPAGE102,    Text::about_scenario_mode, Text::GAMEUPDATE2067,
                                      Text::GAMEUPDATE2071, Text::GAMEUPDATE2075,      Text::GAMEUPDATE2044,
                                      Text::GAMEUPDATE2077, Text::GAMEDETX728,         Text::about_sandbox_mode};

void menuSelectMode::redrawOptions(const Texts &texts)
{
    h.getTokensInformation();
    title = texts[Text::GAMEUPDATE2000];
    std::vector<Row> rows;
    for (int mode = 1; mode <= 9; ++mode)
        rows.push_back({.title = selectedGameModeText(mode),
                        .detail = texts[aboutModes[mode - 1]],
                        .pictures = {{.picture = selectedGameModeImage(mode)}},
                        .press = [this, mode] { selectedMode(mode); }});
    options.setRows(std::move(rows));
}

void menuSelectMode::selectedMode(int mode)
{
    StopSound();
    h.selectedModeDone = mode;
    if (mode != mode::scenario)
        h.gameScenario = 0;
    if (mode <= mode::scenario || !game.saves.PlayerSettings().gameHelp)
        return goBack();
    describe(subject::mode, mode);
}

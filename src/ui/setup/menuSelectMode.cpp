#include "ui/setup/menuSelectMode.h"

#include "news/words.h"

/// In the order of their numbers.
static constexpr Text aboutModes[] = {Text::how_you_win,      Text::about_scenario_mode, Text::about_zombies,
                                      Text::about_invaders,   Text::about_weapons_trade, Text::about_being_president,
                                      Text::about_spectating, Text::same_start_for_all,  Text::about_sandbox_mode};

void menuSelectMode::redrawOptions(const Texts &texts)
{
    h.getTokensInformation();
    title = texts[Text::choose_a_mode];
    std::vector<Row> rows;
    for (int mode = 1; mode <= 9; ++mode)
        rows.push_back({.title = selectedGameModeText(mode),
                        .detail = texts[aboutModes[mode - 1]],
                        .pictures = {{.picture = selectedGameModeImage(mode)}},
                        .press = [this, mode] { selectedMode(mode); },
                        .chosen = mode == h.selectedModeDone});
    options.setRows(std::move(rows));
}

void menuSelectMode::selectedMode(int mode)
{
    StopSound();
    h.selectedModeDone = mode;
    if (mode <= mode::scenario || !game.saves.PlayerSettings().gameHelp)
        return goBack();
    describe(subject::mode, mode);
}

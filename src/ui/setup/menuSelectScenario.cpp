#include "ui/setup/menuSelectScenario.h"

#include "news/words.h"
#include "rules/game_end.h"

static constexpr int lastScenario = 29;

menuSelectScenario::menuSelectScenario(Game &runningGame)
    : WorldFilterMenu(runningGame, 4, &WorldSearch::searchScenario)
{
}

void menuSelectScenario::redrawOptions(const Texts &texts)
{
    h.getTokensInformation();
    title = texts[Text::choose_a_scenario];
    subtitle = texts[Text::about_scenarios];
    std::vector<Row> rows{{.title = texts[Text::custom_scenario],
                           .detail = texts[Text::about_custom_scenario],
                           .press = [this] { selectedScenario(customScenario); },
                           .chosen = !isFilter() && h.gameScenario == customScenario}};
    const bool isOnline = h.typeOfGamePlaying == gameKind::online; // there only the win condition counts
    for (int scenario = 0; scenario <= lastScenario; ++scenario)
        rows.push_back({.title = selectedGameScenarioText(scenario, false),
                        .detail = scenario == disarmament && !isOnline ? texts[Text::about_disarmament] : "",
                        .press = [this, scenario] { selectedScenario(scenario); },
                        .chosen = !isFilter() && h.gameScenario == scenario});
    options.setRows(std::move(rows));
}

void menuSelectScenario::selectedScenario(int scenario)
{
    if (isFilter())
        return searchWorlds(scenario);
    const bool isOnline = h.typeOfGamePlaying == gameKind::online;
    h.gameScenario = isOnline && scenario == customScenario ? 0 : scenario;
    h.updateTokensInformation();
    if (scenario == customScenario)
        openEditor();
    else
        SetupMenu::goBack();
}

void menuSelectScenario::openEditor()
{
    if (h.customScenarioSet == 0)
        h.customScenarioReset();
    open(To::showGameCustomScenarioMain);
}

#include "ui/multiplayer/world_search.h"

#include <charconv>

static const NumberSearch numberSearches[] = {
    {To::popMultiplayerSearchByWorldID, 1, &WorldSearch::searchWorldID, Text::search_by_world_number,
     Text::world_number},
    {To::popMultiplayerSearchWorldByPlayerID, 2, &WorldSearch::searchPlayerID, Text::search_by_player_id,
     Text::player_id},
};

void addWorldSearch(Screens &screens)
{
    screens.add<menuSelectMultiplayerSearchWorldsOptions>();
    for (const NumberSearch &search : numberSearches)
        screens.add<NumberSearchPopUp>(search.popUp, &search);
}

void menuSelectMultiplayerSearchWorldsOptions::redrawOptions(const Texts &texts)
{
    static constexpr struct {
        Text name;
        To page;
    } ways[] = {{Text::search_by_world_number, To::popMultiplayerSearchByWorldID},
                {Text::search_by_player_id, To::popMultiplayerSearchWorldByPlayerID},
                {Text::search_by_players, To::menuSelectHumanSelection},
                {Text::search_by_scenario, To::menuSelectScenario},
                {Text::search_by_turn_time, To::menuSelectMultiplayerTurnTime},
                {Text::search_by_win_condition, To::menuSelectMultiplayerWinConditions}};
    title = texts[Text::search_worlds];
    std::vector<Row> rows{{.title = texts[Text::worlds_looking_for_players], .press = [this] { searchWorlds(0); }}};
    int option = 0;
    for (const auto &[name, page] : ways)
        rows.push_back({.title = texts[name],
                        .press =
                            [this, page, option = ++option] {
                                h.searchOption = option;
                                open(page);
                            },
                        .visible = page != To::menuSelectScenario}); // worlds have none yet
    options.setRows(std::move(rows));
}

void NumberSearchPopUp::activated()
{
    h.searchOption = search.option;
    if (opener != To::popErrorShow)
        input.setValue("");
    input.setLongest(10);
    input.show();
    Screen::activated();
}

void NumberSearchPopUp::redrawMessage(const Texts &texts)
{
    title = texts[Text::search_worlds];
    popMessage = texts[search.title];
    input = texts[search.prompt];
    answerNo = texts[Text::close];
    answerYes = texts[Text::search];
}

void NumberSearchPopUp::clickYes()
{
    const std::string &typed = input.value();
    int number = 0;
    const auto [end, error] = std::from_chars(typed.data(), typed.data() + typed.size(), number);
    if (error != std::errc() || end != typed.data() + typed.size() || number < 1)
        return;
    stopTasks();
    h.*search.number = number;
    start(openWhenDone(game.online.PostGameMultiplayerSearchWorld(), To::showGameMultiplayerOnlineWorldsLobby));
}

#include "ui/multiplayer/world_search.h"

#include <charconv>

static const NumberSearch numberSearches[] = {
    {To::popMultiplayerSearchByWorldID, 1, &WorldSearch::searchWorldID, Text::MULTIPL153, Text::MULTIPL157},
    {To::popMultiplayerSearchWorldByPlayerID, 2, &WorldSearch::searchPlayerID, Text::GAMEUPDATE1318,
     Text::GAMEUPDATE1322},
};

void addWorldSearch(Screens &screens)
{
    screens.add<menuSelectMultiplayerSearchWorldsOptions>(To::menuSelectMultiplayerSearchWorldsOptions);
    for (const NumberSearch &search : numberSearches)
        screens.add<NumberSearchPopUp>(search.popUp, &search);
}

void menuSelectMultiplayerSearchWorldsOptions::redrawOptions(const Texts &texts)
{
    static constexpr struct {
        Text name;
        To page;
    } ways[] = {{Text::MULTIPL153, To::popMultiplayerSearchByWorldID},
                {Text::GAMEUPDATE1318, To::popMultiplayerSearchWorldByPlayerID},
                {Text::MULTIPL155, To::menuSelectHumanSelection},
                {Text::GAMEUPDATE1319, To::menuSelectScenario},
                {Text::MULTIPL156, To::menuSelectMultiplayerTurnTime},
                {Text::GAMEUPDATE1320, To::menuSelectMultiplayerWinConditions}};
    title = texts[Text::GAMEUPDATE1321];
    std::vector<Row> rows{{.title = texts[Text::GAMEUPDATE1315], .press = [this] { searchWorlds(0); }}};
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
    updateScreenLanguage();
}

void NumberSearchPopUp::redrawMessage(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1321];
    popMessage = texts[search.title];
    input = texts[search.prompt];
    answerNo = texts[Text::close];
    answerYes = texts[Text::MULTIPL158];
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

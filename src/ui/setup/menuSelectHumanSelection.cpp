#include "ui/setup/menuSelectHumanSelection.h"

menuSelectHumanSelection::menuSelectHumanSelection(Game &runningGame)
    : WorldFilterMenu(runningGame, 3, &WorldSearch::searchNumPlayers)
{
}

void menuSelectHumanSelection::redrawOptions(const Texts &texts)
{
    title = texts[Text::MULTIPL8];
    std::vector<Row> rows;
    for (int players = 2; players <= 8; ++players)
        rows.push_back({.title = texts[Text::MULTIPL8] + ": " + std::to_string(players),
                        .press = [this, players] { selectHowManyHumans(players); }});
    options.setRows(std::move(rows));
}

void menuSelectHumanSelection::selectHowManyHumans(int players)
{
    if (isFilter())
        return searchWorlds(players);
    h.playersPlaying = players;
    h.AIPlayersSelect = countries - players;
    h.playersJoined = 0;
    SetupMenu::goBack();
}

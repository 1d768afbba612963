#include "ui/setup/menuSelectHumanSelection.h"

menuSelectHumanSelection::menuSelectHumanSelection(Game &runningGame)
    : WorldFilterMenu(runningGame, 3, &WorldSearch::searchNumPlayers)
{
}

void menuSelectHumanSelection::redrawOptions(const Texts &texts)
{
    title = texts[Text::human_players];
    std::vector<Row> rows;
    for (int players = 2; players <= 8; ++players)
        rows.push_back({.title = texts[Text::human_players] + ": " + std::to_string(players),
                        .press = [this, players] { selectHowManyHumans(players); },
                        .chosen = !isFilter() && h.playersPlaying == players});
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

#include "ui/setup/setup_menu.h"

#include "ui/framework/setups.h"

void SetupMenu::redraw(const Texts &texts)
{
    OptionMenu::redraw(texts);
    if (h.typeOfGamePlaying != gameKind::online)
        ExitIcon = texts[setupOf(h.typeOfGamePlaying).title];
}

void SetupMenu::goBack() { open(setupOf(h.typeOfGamePlaying).screen); }

WorldFilterMenu::WorldFilterMenu(Game &runningGame, int option, int WorldSearch::*filteredBy)
    : SetupMenu(runningGame), searchOption(option), filter(filteredBy)
{
}

void WorldFilterMenu::searchWorlds(int value)
{
    h.*filter = value;
    h.worldSearchStatus = 0;
    isSearching = true;
    if (h.PostGameMultiplayerSearchWorld)
        h.PostGameMultiplayerSearchWorld();
}

void WorldFilterMenu::check()
{
    constexpr int found = 1;
    if (!isSearching || h.searchOption != searchOption || h.worldSearchStatus != found)
        return;
    isSearching = false;
    h.searchOption = h.*filter = h.worldSearchStatus = 0;
    open(To::showGameMultiplayerOnlineWorldsLobby);
}

void WorldFilterMenu::goBack()
{
    if (isFilter())
        open(To::showGameMultiplayerOnlineWorldsLobby);
    else
        SetupMenu::goBack();
}

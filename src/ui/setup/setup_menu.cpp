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
    stopTasks(); // of a choice before this one
    h.*filter = value;
    start(search());
}

Task WorldFilterMenu::search()
{
    const int answer = co_await game.online.PostGameMultiplayerSearchWorld();
    if (answer != 1) {
        openRefusal(answer);
        co_return;
    }
    h.searchOption = h.*filter = 0;
    open(To::showGameMultiplayerOnlineWorldsLobby);
}

void WorldFilterMenu::goBack()
{
    if (isFilter())
        open(To::showGameMultiplayerOnlineWorldsLobby);
    else
        SetupMenu::goBack();
}

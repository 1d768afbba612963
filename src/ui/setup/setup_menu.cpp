#include "ui/setup/setup_menu.h"

#include "ui/framework/setups.h"

void SetupMenu::redraw(const Texts &texts)
{
    OptionMenu::redraw(texts);
    if (h.typeOfGamePlaying != gameKind::online)
        back = texts[setupOf(h.typeOfGamePlaying).title];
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
    start(openWhenDone(game.online.PostGameMultiplayerSearchWorld(), To::showGameMultiplayerOnlineWorldsLobby));
}

void WorldFilterMenu::goBack()
{
    if (isFilter())
        open(To::showGameMultiplayerOnlineWorldsLobby);
    else
        SetupMenu::goBack();
}

#include "ui/start/showGameStartMultiPlayerScreenNew.h"

#include "ui/framework/stored_game.h"

void showGameStartMultiPlayerScreenNew::activated()
{
    h.messageScreenReturn = 0;
    PlaySound("waitsound9.ogg", true);
    EntryScreen::activated();
}

void showGameStartMultiPlayerScreenNew::redraw(const Texts &texts)
{
    title = texts[Text::multiplayer];
    back = texts[Text::start_menu];
    back.show();
    choices.setRows({{.title = texts[Text::hot_seat],
                      .detail = texts[Text::players_take_turns],
                      .pictures = {{.picture = "game_hot_seat"}},
                      .press = [this] { loadGameStartNewMultiPlayerHotSeat(); },
                      .titleRole = Role::Next},
                     {.title = texts[Text::online],
                      .pictures = {{.picture = "game_online"}},
                      .press = [this] { loadGameStartNewMultiPlayerOnline(); },
                      .visible = game.online.hasServer()}});
    redrawPages(texts, 7);
}

void showGameStartMultiPlayerScreenNew::loadGameStartNewMultiPlayerHotSeat()
{
    if (hasUnfinishedGame(h))
        return leaveFor(To::popMultiplayerContinue);
    beginSetup(game, gameKind::hotSeat);
    leaveFor(To::showGameStartNewMultiplayer);
}

void showGameStartMultiPlayerScreenNew::loadGameStartNewMultiPlayerOnline()
{
    game.saves.setGameAside(true);
    h.db.emptyPlayersData();
    leaveFor(To::showGameStartMultiPlayerOnlineScreen);
}

#include "ui/start/showGameStartMultiPlayerScreenNew.h"

#include "state/animations.h"
#include "ui/start/stored_game.h"

void showGameStartMultiPlayerScreenNew::activated()
{
    constexpr int gathering = 32;
    h.messageScreenReturn = 0;
    PlaySound(std::string(GetOthersSoundByOP(gathering)), true);
    updateScreenLanguage();
}

void showGameStartMultiPlayerScreenNew::redraw(const Texts &texts)
{
    title = texts[Text::MULTIPL2];
    goBack_txt = texts[Text::app_name];
    goBack_txt.show();
    choices.setRows({{.title = texts[Text::GAMEUPDATE1271],
                      .pictures = {{.picture = "game_hot_seat"}},
                      .press = [this] { loadGameStartNewMultiPlayerHotSeat(); },
                      .titleRole = Role::Next},
                     {.title = texts[Text::GAMEUPDATE1272],
                      .pictures = {{.picture = "game_online"}},
                      .press = [this] { loadGameStartNewMultiPlayerOnline(); },
                      .visible = exists(To::showGameStartMultiPlayerOnlineScreen)}});
    redrawPages(texts, 7);
}

void showGameStartMultiPlayerScreenNew::loadGameStartNewMultiPlayerHotSeat()
{
    if (h.db.checkHotSeatPlayersTable() >= 1)
        return choose(To::popMultiplayerContinue);
    game.saves.setGameAside();
    h.typeOfGamePlaying = 2;
    h.gameScenario = h.customScenarioChange = h.customScenarioSet = 0;
    clearForNewGame(h);
    choose(To::showGameStartNewMultiplayer);
}

void showGameStartMultiPlayerScreenNew::loadGameStartNewMultiPlayerOnline()
{
    game.saves.setGameAside();
    h.db.emptyPlayersData();
    choose(To::showGameStartMultiPlayerOnlineScreen);
}

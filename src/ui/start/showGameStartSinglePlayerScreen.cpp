#include "ui/start/showGameStartSinglePlayerScreen.h"

#include "ui/framework/stored_game.h"

void showGameStartSinglePlayerScreen::redraw(const Texts &texts)
{
    const bool hasGame = canContinueAlone(h);
    title = texts[Text::single_player];
    back = texts[Text::start_menu];
    back.show();
    choices.setRows({{.title = texts[Text::continue_game],
                      .pictures = {{.picture = "game_continue"}},
                      .press = [this] { continueSinglePlayerGame(); },
                      .titleRole = Role::Next,
                      .visible = hasGame},
                     {.title = texts[Text::start_game],
                      .pictures = {{.picture = "game_new"}},
                      .press = [this] { loadGameStartNewSinglePlayer(); },
                      .titleRole = hasGame ? Role::Text : Role::Next},
                     {.title = texts[Text::load_game],
                      .pictures = {{.picture = "menu_load"}},
                      .press = [this] { loadGameFromBackup(); },
                      .visible = h.db.verifyIfHaveBackup() >= 1},
                     {.title = texts[Text::leaderboard],
                      .pictures = {{.picture = "menu_ranks"}},
                      .press = [this] { leaveFor(To::showGameHighScore); },
                      .visible = h.db.countHighScore() >= 1}});
    redrawPages(texts, 7);
}

void showGameStartSinglePlayerScreen::loadGameStartNewSinglePlayer()
{
    if (hasUnfinishedGame(h))
        return leaveFor(To::popSinglePlayerContinue);
    beginSetup(game, gameKind::singlePlayer);
    leaveFor(To::showGameStartNewSinglePlayer);
}

void showGameStartSinglePlayerScreen::continueSinglePlayerGame()
{
    prepareStoredGame(h);
    leaveFor(To::popEnterGameMessage);
}

void showGameStartSinglePlayerScreen::loadGameFromBackup()
{
    if (hasUnfinishedGame(h))
        return leaveFor(To::popLoadGame);
    loadKeptGame(h);
    leaveFor(To::popEnterGameMessage);
}

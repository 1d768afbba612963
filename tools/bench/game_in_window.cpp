#include "bench/game_in_window.h"

#include "platform/assets.h"
#include "turn/new_game.h"
#include "ui/all_screens.h"

static Game &prepared(Game &game)
{
    prepareFont();
    game.saves.PlayerSettings().sound = false;
    addAllScreens(game.screens);
    followLanguage(game.language);
    return game;
}

GameInWindow::GameInWindow()
    : game(platform, saves.path().toStdString(), readLanguageFiles(assetPath("languages"))), window(prepared(game))
{
    window.view().show();
    QCoreApplication::processEvents(); // only then can it draw
    game.language.start();
}

void GameInWindow::begin()
{
    game.handler.typeOfGamePlaying = 1;
    game.handler.selectedModeDone = game.handler.selectedDifficultyDone = 1;
    game.handler.selectedCountryDone = 9;
    buildNewGame(game.handler);
}

void draw(GameWindow &window)
{
    QEvent request(QEvent::UpdateRequest);
    QCoreApplication::sendEvent(&window.view(), &request);
}

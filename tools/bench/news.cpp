#include "bench/bench.h"
#include "platform/assets.h"
#include "turn/new_game.h"
#include "ui/all_screens.h"
#include "ui/framework/game_window.h"
#include "ui/framework/no_display.h"
#include "ui/framework/qt_platform.h"
#include "ui/framework/screen.h"

#include <QGuiApplication>
#include <QTemporaryDir>
#include <cstdio>

static void fightEverywhere(Vantor_Handler &h)
{
    constexpr int operations[] = {100, 103, 9, 109, 113};
    for (int i = 0; i < 2000; ++i)
        h.addWarNews(i % countries + 1, i * 7 % countries + 1, operations[i % std::size(operations)], i % 2, 0,
                     Cells<i64>::zeros(49));
}

/// The war news of a whole world at war, from the press of a button to the picture.
void benchNews()
{
    drawWithoutDisplay();
    char name[] = "bench", *names[] = {name, nullptr};
    int count = 1;
    QGuiApplication application(count, names);
    prepareFont();
    QTemporaryDir saves;
    QtPlatform platform;
    Game game(platform, saves.path().toStdString(), readLanguageFiles(assetPath("languages")));
    addAllScreens(game.screens);
    game.saves.PlayerSettings().sound = false;
    game.handler.typeOfGamePlaying = game.handler.selectedModeDone = game.handler.selectedDifficultyDone = 1;
    game.handler.selectedCountryDone = 43;
    prepareNewGame(game.handler);
    buildNewGame(game.handler);
    fightEverywhere(game.handler);

    GameWindow window(game);
    window.view().resize(1280, 720);
    window.view().show();
    Screen &list = game.screens.get(To::showGameNewsWar);
    const double time = usualTime([&] {
        list.ReloadOnce = true;
        list.activate();
        window.tick(1 / 60.);
        window.tick(1 / 60.);
        window.view().grabWindow();
        list.deactivate();
    });
    std::printf("news: 2,000 rows open in %.1f ms\n", time);
}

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

static void listWorlds(Vantor_Handler &h)
{
    for (int i = 1; i <= 2000; ++i)
        h.saves.game().tblMultiplayerWorlds.push_back({.worldID = i,
                                                       .worldAIAggressiveness = i % 6 + 1,
                                                       .worldTurnTime = i % 11 + 1,
                                                       .worldWinConditions = i % 12 + 1,
                                                       .worldRemoveWMD = i % 3,
                                                       .worldPassword = i % 2,
                                                       .playersTotal = 8});
}

static void printOpening(Game &game, GameWindow &window, To name, const char *rows)
{
    Screen &list = game.screens.get(name);
    const double time = usualTime([&] {
        list.ReloadOnce = true;
        list.activate();
        window.tick(1 / 60.);
        window.tick(1 / 60.);
        window.view().grabWindow();
        list.deactivate();
    });
    std::printf("news: 2,000 %s open in %.1f ms\n", rows, time);
}

/// The war news of a whole world at war, and a long list of online worlds, from the press of a button to the picture.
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
    listWorlds(game.handler);
    printOpening(game, window, To::showGameNewsWar, "rows");
    printOpening(game, window, To::showGameMultiplayerOnlineWorldsLobby, "online worlds");
}

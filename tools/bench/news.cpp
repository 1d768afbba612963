#include "bench/bench.h"
#include "bench/game_in_window.h"

#include "ui/framework/screen.h"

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
        draw(window);
        list.deactivate();
    });
    std::printf("news: 2,000 %s open in %.1f ms\n", rows, time);
}

/// The war news of a whole world at war, and a long list of online worlds, from the press of a button to the picture.
void benchNews()
{
    GameInWindow bench;
    bench.begin();
    bench.window.view().resize(1280, 720);
    fightEverywhere(bench.game.handler);
    listWorlds(bench.game.handler);
    printOpening(bench.game, bench.window, To::showGameNewsWar, "rows");
    printOpening(bench.game, bench.window, To::showGameMultiplayerOnlineWorldsLobby, "online worlds");
}

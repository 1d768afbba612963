#include "bench/bench.h"

#include "platform/assets.h"
#include "turn/new_game.h"
#include "turn/turn.h"
#include "ui/all_screens.h"
#include "ui/framework/game_window.h"
#include "ui/framework/qt_platform.h"
#include "ui/framework/screen.h"

#include <QGuiApplication>
#include <QTemporaryDir>

#include <cstdio>
#include <fstream>
#include <unistd.h>

static void open(Game &game, To name)
{
    if (Screen *before = game.screens.active())
        before->deactivate();
    game.screens.get(name).ReloadOnce = true;
    game.screens.activate(name);
}

/// Opens the screen from another one and draws it, with the frame in which lists are built.
static double timeToShow(Game &game, GameWindow &window, To name)
{
    std::array<double, 9> times;
    for (double &time : times) {
        open(game, name == To::popExitGame ? To::showGameCreditScreen : To::popExitGame);
        window.tick(1 / 60.);
        window.view().grabWindow();
        time = usualTime<1>([&] {
            open(game, name);
            window.tick(1 / 60.);
            window.tick(1 / 60.);
            window.view().grabWindow();
        });
    }
    return middle(times);
}

static long residentMegabytes()
{
    long pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * sysconf(_SC_PAGESIZE) >> 20;
}

/// A minute of play: a month passes, and a dozen screens are looked at.
static void playMinute(Game &game, GameWindow &window, std::size_t &nextScreen)
{
    beginPass(game.handler);
    moveWorld(game.handler);
    game.saves.Save();
    for (int looked = 0; looked < 12; nextScreen = (nextScreen + 1) % numberOfScreens)
        if (game.screens.has(static_cast<To>(nextScreen))) {
            open(game, static_cast<To>(nextScreen));
            window.tick(1 / 60.);
            window.tick(1 / 60.);
            window.view().grabWindow();
            QCoreApplication::processEvents();
            QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
            ++looked;
        }
}

/// From the start of the program to its first picture, and opening each screen, drawn without a graphics card.
void benchScreens()
{
    const auto start = std::chrono::steady_clock::now();
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    int count = 1;
    char name[] = "bench", *arguments[] = {name, nullptr};
    QGuiApplication application(count, arguments);
    prepareFont();
    QTemporaryDir saves;
    QtPlatform platform;
    Game game(platform, saves.path().toStdString(), readLanguageFiles(assetPath("languages")));
    game.saves.PlayerSettings().sound = false;
    addAllScreens(game.screens);
    followLanguage(game.language);
    GameWindow window(game);
    window.view().show();
    game.language.start();
    window.tick(1 / 60.);
    window.view().grabWindow();
    const std::chrono::duration<double, std::milli> started = std::chrono::steady_clock::now() - start;
    std::printf("screens: first picture after %.0f ms\n", started.count());

    game.handler.typeOfGamePlaying = 1;
    game.handler.selectedModeDone = game.handler.selectedDifficultyDone = 1;
    game.handler.selectedCountryDone = 9;
    buildNewGame(game.handler);
    double slowest = 0, sum = 0;
    To slowestScreen{};
    int screens = 0;
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        if (!game.screens.has(static_cast<To>(i)))
            continue;
        const double time = timeToShow(game, window, static_cast<To>(i));
        sum += time;
        ++screens;
        if (time > slowest) {
            slowest = time;
            slowestScreen = static_cast<To>(i);
        }
    }
    std::printf("screens: %d, opened and drawn in %.1f ms, the slowest (%s) in %.1f ms\n", screens, sum / screens,
                nameOf(slowestScreen), slowest);

    std::size_t nextScreen = 0;
    for (int minute = 1; minute <= 60; ++minute) {
        playMinute(game, window, nextScreen);
        if (minute == 1)
            std::printf("screens: %ld MB after a minute of play, ", residentMegabytes());
    }
    std::printf("%ld MB after an hour\n", residentMegabytes());
}

#include "bench/bench.h"

#include "bench/game_in_window.h"

#include "ui/framework/screen.h"

#include <cstdio>
#include <fstream>
#include <unistd.h>

/// What happens between two frames: pictures arrive, pages that are gone free their memory.
static void betweenFrames()
{
    QCoreApplication::processEvents();
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
}

/// Opens the screen from another one and draws it, with the frame in which lists are built.
static double timeToShow(Game &game, GameWindow &window, To name)
{
    std::array<double, 9> times;
    for (double &time : times) {
        game.screens.open(name == To::popExitGame ? To::showGameCreditScreen : To::popExitGame);
        window.tick(1 / 60.);
        draw(window);
        betweenFrames();
        time = usualTime<1>([&] {
            game.screens.open(name);
            window.tick(1 / 60.);
            window.tick(1 / 60.);
            draw(window);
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
    game.screens.open(To::showGamePassTurn);
    while (game.screens.active()->name() == To::showGamePassTurn)
        window.tick(1 / 60.);
    for (int looked = 0; looked < 12; ++looked) {
        game.screens.open(static_cast<To>(nextScreen));
        window.tick(1 / 60.);
        window.tick(1 / 60.);
        draw(window);
        betweenFrames();
        nextScreen = (nextScreen + 1) % numberOfScreens;
    }
}

/// The megabytes that it takes at most.
static long playHour(Game &game, GameWindow &window, std::size_t &nextScreen)
{
    long most = 0;
    for (int minute = 0; minute < 60; ++minute) {
        playMinute(game, window, nextScreen);
        most = std::max(most, residentMegabytes());
    }
    return most;
}

/// From the start of the program to its first picture, and opening each screen, drawn without a graphics card.
void benchScreens()
{
    const auto start = std::chrono::steady_clock::now();
    GameInWindow bench;
    Game &game = bench.game;
    GameWindow &window = bench.window;
    window.tick(1 / 60.);
    draw(window);
    const std::chrono::duration<double, std::milli> started = std::chrono::steady_clock::now() - start;
    std::printf("screens: first picture after %.0f ms\n", started.count());

    bench.begin();
    double slowest = 0, sum = 0;
    To slowestScreen{};
    for (std::size_t i = 0; i < numberOfScreens; ++i) {
        const double time = timeToShow(game, window, static_cast<To>(i));
        sum += time;
        if (time > slowest) {
            slowest = time;
            slowestScreen = static_cast<To>(i);
        }
    }
    std::printf("screens: %zu, opened and drawn in %.1f ms, the slowest (%s) in %.1f ms\n", numberOfScreens,
                sum / numberOfScreens, nameOf(slowestScreen), slowest);

    std::size_t nextScreen = 0;
    const long first = playHour(game, window, nextScreen), second = playHour(game, window, nextScreen);
    std::printf("screens: up to %ld MB in an hour of play, %ld MB in the second hour\n", first, second);
}

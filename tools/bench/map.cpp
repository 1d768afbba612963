#include "bench/bench.h"
#include "bench/game_in_window.h"

#include <QMouseEvent>
#include <QWheelEvent>

#include <cstdio>

/// Prints the time of the frames in which something is done to the map.
template <class Act> static void printFrames(const char *what, GameWindow &window, Act act)
{
    std::array<double, 120> times;
    for (std::size_t i = 0; i < times.size(); ++i)
        times[i] = usualTime<1>([&] {
            act(int(i));
            window.tick(1 / 60.);
            draw(window);
        });
    const double longest = std::ranges::max(times);
    std::printf("map: a frame of a %s in %.1f ms, the longest in %.1f ms\n", what, middle(times), longest);
}

static void turnWheel(QQuickView &view, int by)
{
    const QPointF place(700, 300);
    QWheelEvent event(place, place, {}, {0, by}, Qt::NoButton, Qt::NoModifier, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(&view, &event);
}

static void mouse(QQuickView &view, QEvent::Type type, QPointF place)
{
    const auto held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
    QMouseEvent event(type, place, place, Qt::LeftButton, held, Qt::NoModifier);
    QCoreApplication::sendEvent(&view, &event);
}

/// Zooms into the map and drags it to and fro.
void benchMap()
{
    GameInWindow bench;
    bench.begin();
    bench.game.screens.open(To::showGameMainScreen);
    GameWindow &window = bench.window;
    window.tick(1 / 60.);
    window.finishMap();
    draw(window);
    printFrames("zoom", window, [&](int frame) {
        if (frame % 15 == 0)
            turnWheel(window.view(), frame < 60 ? 240 : -120);
    });
    window.finishMap();
    mouse(window.view(), QEvent::MouseButtonPress, {600, 400});
    printFrames("drag", window, [&](int frame) {
        mouse(window.view(), QEvent::MouseMove, QPointF(600 - 6 * std::min(frame, 120 - frame), 400));
    });
    mouse(window.view(), QEvent::MouseButtonRelease, {600, 400});
}

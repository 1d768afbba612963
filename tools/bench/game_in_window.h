#pragma once

#include "ui/framework/game_window.h"
#include "ui/framework/no_display.h"
#include "ui/framework/qt_platform.h"

#include <QGuiApplication>
#include <QTemporaryDir>

/// A game in a window of its own, drawn without a graphics card and without a display.
class GameInWindow {
    const bool isOffscreen = (drawWithoutDisplay(), true);
    int count = 1;
    char name[6] = "bench", *arguments[2] = {name, nullptr};
    QGuiApplication application{count, arguments};
    QTemporaryDir saves;
    QtPlatform platform;

public:
    GameInWindow();
    /// Starts a new game as China.
    void begin();

    Game game;
    GameWindow window;
};

/// Draws the window as it does by itself: into memory that it keeps.
void draw(GameWindow &window);

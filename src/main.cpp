#include "platform/assets.h"
#include "ui/all_screens.h"
#include "ui/framework/game_window.h"
#include "ui/framework/qt_platform.h"

#include <QGuiApplication>
#include <QStandardPaths>
#include <QTimer>

#include <csignal>
#include <iostream>

/// Qt would end the program with a page of hints for developers.
static bool hasDisplay()
{
#ifdef Q_OS_LINUX
    return qEnvironmentVariableIsSet("DISPLAY") || qEnvironmentVariableIsSet("WAYLAND_DISPLAY") ||
           qEnvironmentVariableIsSet("QT_QPA_PLATFORM");
#else
    return true;
#endif
}

/// A small screen has less room than the window would like: its frame and the desktop's bar need some, too.
static void fitIntoScreen(QQuickView &window)
{
    constexpr QSize frame(4, 40);
    window.resize(window.size().boundedTo(window.screen()->availableSize() - frame));
}

static volatile std::sig_atomic_t isAskedToEnd = 0;

/// So a system that shuts down ends its programs. This one then closes as by hand, with the month's orders stored.
static void endWhenAsked(QTimer &timer)
{
    std::signal(SIGTERM, [](int) { isAskedToEnd = 1; });
    QObject::connect(&timer, &QTimer::timeout, [] {
        if (isAskedToEnd)
            QCoreApplication::quit(); // again and again: a question holds it up once
    });
    timer.start(100);
}

int main(int argc, char **argv)
{
    if (!hasDisplay()) {
        std::cerr << "The game needs a display: start it from a desktop, or set DISPLAY to one.\n";
        return 1;
    }
    QGuiApplication application(argc, argv);
    application.setApplicationName("Quorvant");
    prepareFont();

    const auto saveFolder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation).toStdString();
    QtPlatform platform;
    Game game(platform, saveFolder, readLanguageFiles(assetPath("languages")));
    addAllScreens(game.screens);
    followLanguage(game.language);

    GameWindow window(game);
    platform.useWindow(window.view());
    game.start();
    window.start();
    fitIntoScreen(window.view());
    window.view().show();
    QTimer timer;
    endWhenAsked(timer);
    return application.exec();
}

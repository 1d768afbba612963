#include "platform/assets.h"
#include "ui/all_screens.h"
#include "ui/framework/game_window.h"
#include "ui/framework/qt_platform.h"

#include <QGuiApplication>
#include <QSocketNotifier>
#include <QStandardPaths>
#include <QTimer>

#include <csignal>
#include <iostream>
#include <tuple>
#include <unistd.h>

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

static int endings[2]; ///< the two ends of a pipe that a signal writes into

/// So a system that shuts down ends its programs. This one then closes as by hand, with the month's orders stored.
static void endWhenAsked(QObject &application)
{
    if (pipe(endings) != 0)
        return;
    std::signal(SIGTERM, [](int) { std::ignore = write(endings[1], "", 1); });
    auto *asked = new QSocketNotifier(endings[0], QSocketNotifier::Read, &application);
    // Nobody reads it, so it asks again after a while: a question holds the end up once.
    QObject::connect(asked, &QSocketNotifier::activated, [asked] {
        asked->setEnabled(false);
        QTimer::singleShot(500, asked, [asked] { asked->setEnabled(true); });
        QCoreApplication::quit();
    });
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
    endWhenAsked(application);
    return application.exec();
}

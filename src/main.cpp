#include "platform/assets.h"
#include "ui/all_screens.h"
#include "ui/framework/game_window.h"
#include "ui/framework/qt_platform.h"

#include <QGuiApplication>
#include <QStandardPaths>

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    application.setApplicationName("Quorvant");
    prepareFont();

    const auto saveFolder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation).toStdString();
    std::filesystem::create_directories(saveFolder);
    QtPlatform platform;
    Game game(platform, saveFolder, readLanguageFiles(assetPath("languages")));
    addAllScreens(game.screens);
    followLanguage(game.language);

    GameWindow window(game);
    platform.useWindow(window.view());
    game.language.start();
    window.start();
    window.view().show();
    return application.exec();
}

#include "ui/framework/game_window.h"

#include <QGuiApplication>
#include <gmock/gmock.h>

/// The renderer that works without a graphics card never gives its pictures back.
extern "C" const char *__lsan_default_suppressions()
{
    return "leak:libQt6Gui\nleak:libQt6Quick\nleak:libfontconfig\n";
}

int main(int argc, char **argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    testing::InitGoogleMock(&argc, argv);
    QGuiApplication application(argc, argv);
    prepareFont();
    return RUN_ALL_TESTS();
}

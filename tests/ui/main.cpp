#include <QGuiApplication>
#include <gmock/gmock.h>

/// Qt keeps the pictures it has read until the very end.
extern "C" const char *__lsan_default_suppressions() { return "leak:libQt6Gui\nleak:libQt6Quick\nleak:libfontconfig\n"; }

int main(int argc, char **argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
    testing::InitGoogleMock(&argc, argv);
    QGuiApplication application(argc, argv);
    return RUN_ALL_TESTS();
}

#include "ui/framework/no_display.h"

#include <QByteArray>

/// The renderer that works without a graphics card never gives its pictures back.
extern "C" const char *__lsan_default_suppressions()
{
    return "leak:libQt6Gui\nleak:libQt6Quick\nleak:libfontconfig\n";
}

void drawWithoutDisplay()
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("QT_QUICK_BACKEND", "software");
}

#include "ui/framework/game_window.h"
#include "ui/framework/no_display.h"

#include <QGuiApplication>
#include <gmock/gmock.h>

int main(int argc, char **argv)
{
    drawWithoutDisplay();
    testing::InitGoogleMock(&argc, argv);
    QGuiApplication application(argc, argv);
    prepareFont();
    return RUN_ALL_TESTS();
}

#include "ui/framework/waiting_screen.h"

void WaitingScreen::backKey()
{
    if (isDone() || ++h.countBackClicks < 3)
        return;
    h.countBackClicks = 0;
    Screen::backKey();
}

void WaitingScreen::check()
{
    if (!isActive() || !isDone())
        return;
    slider.setValue(0);
    StopSound();
    openNextScreen();
}

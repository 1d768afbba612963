#include "ui/framework/list_screen.h"

#include <utility>

void ListScreen::activated()
{
    Q_EMIT fastScrollUp();
    updateData = true;
    updateScreenLanguage();
}

void ListScreen::check()
{
    if (!std::exchange(updateData, false))
        return;
    UpdatePanel();
    redrawNow();
}

void ListScreen::goBackButton()
{
    StopSound();
    goBack();
}

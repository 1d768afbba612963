#include "ui/framework/list_screen.h"

#include "news/animations.h"

#include <utility>

void ListScreen::activated()
{
    updateData = true;
    Screen::activated();
}

void ListScreen::check()
{
    if (!std::exchange(updateData, false))
        return;
    UpdatePanel();
    redrawNow();
}

void ListScreen::showEmptiness(bool isEmpty)
{
    gifPlayer = isEmpty ? GetWarGifByOP_Large(200, 0) : "";
    if (isEmpty)
        PlaySound(GetWarSoundByOP(1000, 0), true);
}

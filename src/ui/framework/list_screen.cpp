#include "ui/framework/list_screen.h"

#include "news/animations.h"

void ListScreen::showEmptiness(bool isEmpty)
{
    gifPlayer = isEmpty ? GetWarGifByOP_Large(200, 0) : "";
    if (isEmpty)
        PlaySound(GetWarSoundByOP(1000, 0), true);
}

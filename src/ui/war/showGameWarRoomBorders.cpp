#include "ui/war/showGameWarRoomBorders.h"

void showGameWarRoomBorders::activated()
{
    BorderView::activated();
    PlaySound("warroom.ogg", true);
}

void showGameWarRoomBorders::redraw(const Texts &texts)
{
    BorderView::redraw(texts);
    back = texts[Text::war_room];
}

/// Whoever looked where the armies stand may want to move them.
void showGameWarRoomBorders::goBackButton()
{
    h.windowType = warWindow::movements;
    backKey();
}

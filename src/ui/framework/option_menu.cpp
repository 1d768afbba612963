#include "ui/framework/option_menu.h"

void OptionMenu::activated()
{
    Q_EMIT fastScrollUp();
    updateScreenLanguage();
}

void OptionMenu::redraw(const Texts &texts)
{
    back = texts[Text::back];
    redrawOptions(texts);
}

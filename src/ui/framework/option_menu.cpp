#include "ui/framework/option_menu.h"

void OptionMenu::redraw(const Texts &texts)
{
    back = texts[Text::back];
    redrawOptions(texts);
}

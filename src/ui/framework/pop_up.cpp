#include "ui/framework/pop_up.h"

void PopUp::redraw(const Texts &texts)
{
    back = texts[Text::back];
    redrawMessage(texts);
}

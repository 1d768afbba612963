#include "ui/framework/pop_up.h"

void PopUp::redraw(const Texts &texts)
{
    ExitIcon = texts[Text::BACK];
    redrawMessage(texts);
}

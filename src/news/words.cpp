#include "news/words.h"

#include "platform/texts.h"

std::string blockadeText(const Vantor_Handler &h) { return textOf(Text::under_blockade) + blockadeAmongHumans(h); }

std::string blockadeAmongHumans(const Vantor_Handler &h)
{
    return h.severalHumans() ? " " + textOf(Text::blockade_among_humans) : "";
}

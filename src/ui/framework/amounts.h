#pragma once

#include "platform/texts.h"
#include "state/functions.h"

/// "$1,226 million"
inline std::string millions(const Texts &texts, i64 amount)
{
    return "$" + getFormatedAmount(amount) + " " + texts[Text::million];
}

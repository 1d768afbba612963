#pragma once

#include "platform/texts.h"
#include "state/functions.h"

/// "$1,226", "-$5"
inline std::string dollars(i64 amount)
{
    return amount < 0 ? "-$" + getFormatedAmount(-amount) : "$" + getFormatedAmount(amount);
}

/// "$1,226 million"
inline std::string millions(const Texts &texts, i64 amount) { return dollars(amount) + " " + texts[Text::million]; }

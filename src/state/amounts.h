#pragma once

#include "platform/texts.h"
#include "state/functions.h"

/// "$1,226", "-$5", or as the language has it.
inline std::string dollars(const Texts &texts, i64 amount, Text form = Text::dollars)
{
    return (amount < 0 ? "-" : "") + filled(texts[form], {{"amount", getFormatedAmount(std::abs(amount))}});
}

/// "Tanks (30)". After a number most languages need another form of the name.
inline std::string counted(const std::string &name, i64 number)
{
    return name + " (" + getFormatedAmount(number) + ")";
}

/// "513,120 km²"
inline std::string squareKilometres(const Texts &texts, i64 area)
{
    return filled(texts[Text::square_kilometres], {{"amount", getFormatedAmount(area)}});
}

/// "$1,226 million"
inline std::string millions(const Texts &texts, i64 amount)
{
    return dollars(texts, amount, Text::millions_of_dollars);
}

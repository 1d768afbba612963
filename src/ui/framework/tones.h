#pragma once

#include "news/tone.h"
#include "ui/framework/control.h"

inline Role roleOf(Tone tone)
{
    return tone == Tone::good ? Role::Good : tone == Tone::danger ? Role::Danger : Role::Text;
}

#pragma once

#include "news/phrase.h"
#include "online/answer.h"
#include "ui/framework/messages.h"

#include <map>

/// What a pop-up says of the game server's answer when it was not 1: the page's own words for that number, else that
/// the server is out of reach, or has refused.
inline std::string outcomeText(int answer, const std::map<int, Phrase> &known, const Texts &texts,
                               const Vantor_Handler &h)
{
    const auto words = known.find(answer);
    return words != known.end() ? words->second.say(texts, h) : textOfMessage(texts, h, refusalMessage(answer));
}

#include "news/phrase.h"

std::string Phrase::say(const Texts &texts, const World &world, int country) const
{
    std::string said;
    for (const Piece &piece : pieces)
        if (const Text *text = std::get_if<Text>(&piece))
            said += texts[*text];
        else if (const auto *words = std::get_if<const char *>(&piece))
            said += *words;
        else
            said += std::get<Value>(piece)(world, country);
    return said;
}

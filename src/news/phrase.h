#pragma once

#include "platform/texts.h"
#include "state/world.h"

#include <initializer_list>
#include <variant>
#include <vector>

/// Texts by their keys, words as they stand and values of the game or of a country, joined when they are shown.
class Phrase {
public:
    using Value = std::string (*)(const World &, int country);
    using Piece = std::variant<Text, const char *, Value>;

    Phrase(Text text) : pieces{text} {}
    Phrase(const char *words) : pieces{words} {}
    Phrase(std::initializer_list<Piece> parts) : pieces(parts) {}

    std::string say(const Texts &texts, const World &world, int country = 0) const;

private:
    std::vector<Piece> pieces;
};

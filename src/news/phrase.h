#pragma once

#include "platform/texts.h"
#include "state/vantor_handler.h"

#include <initializer_list>
#include <variant>
#include <vector>

/// Texts by their keys, words as they stand and values of the game, joined when they are shown.
class Phrase {
public:
    using Value = std::string (*)(const Vantor_Handler &);
    using Piece = std::variant<Text, const char *, Value>;

    Phrase(Text text) : pieces{text} {}
    Phrase(const char *words) : pieces{words} {}
    Phrase(std::initializer_list<Piece> parts) : pieces(parts) {}

    std::string say(const Texts &texts, const Vantor_Handler &h) const;

private:
    std::vector<Piece> pieces;
};

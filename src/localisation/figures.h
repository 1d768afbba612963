#pragma once

#include "localisation/language.h"

inline constexpr std::string_view digits = "0123456789", perMille = "‰";
inline bool isLetter(char sign) { return (sign | 0x20) >= 'a' && (sign | 0x20) <= 'z'; }

/// Texts and program write figures the English way, 1,234.5, 12% and 10/1979; here they become the language's own.
std::string withOwnFigures(std::string_view text, const Signs &signs);

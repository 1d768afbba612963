#pragma once

#include <optional>
#include <string>
#include <string_view>

std::string toBase64(std::string_view bytes);
/// Nothing when the text is no Base64.
std::optional<std::string> fromBase64(std::string_view text);

#pragma once

#include <map>
#include <string>
#include <string_view>

namespace game_server {

/// The fields of a form by their names.
using Fields = std::map<std::string, std::string, std::less<>>;

/// Reads the body of a posted form. Whatever is no field of it is left out.
Fields readForm(std::string_view body);

/// What a field holds; nothing when the form lacks it.
const std::string &text(const Fields &form, std::string_view field);
/// The whole number that a field holds; 0 when it holds none.
int number(const Fields &form, std::string_view field);

} // namespace game_server

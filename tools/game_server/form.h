#pragma once

#include <QString>

#include <map>
#include <string>

namespace game_server {

/// The fields of a form by their names.
using Fields = std::map<std::string, std::string, std::less<>>;

/// Reads the body of a posted form.
Fields readForm(QByteArray body);

/// What a field holds; nothing when the form lacks it.
QString text(const Fields &form, std::string_view field);
/// The whole number that a field holds; 0 when it holds none.
inline int number(const Fields &form, std::string_view field) { return text(form, field).toInt(); }

} // namespace game_server

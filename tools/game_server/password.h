#pragma once

#include <QString>

namespace game_server {

/// What is kept of a password: a salted hash.
QString sealed(const QString &password);
/// Whether that is the password behind the seal.
bool opens(const QString &password, const QString &seal);

/// Digits that nobody can guess.
QString randomDigits(int count);

} // namespace game_server

#pragma once

#include <string>

namespace game_server {

/// What a player needs to load his profile on another device. Of the password only a salted hash is kept.
class AccountLink {
public:
    std::string email;

    void setPassword(const std::string &password);
    bool hasPassword(const std::string &password) const;

    /// A new code with which the owner of the address can have a new password. It replaces the one before.
    const std::string &makeResetCode();
    /// A code serves once, and is void after five wrong ones.
    bool takeResetCode(const std::string &code);

private:
    std::string salt, hash, resetCode;
    int triesLeft = 0;
};

/// Digits that nobody can guess.
std::string randomDigits(int count);

} // namespace game_server

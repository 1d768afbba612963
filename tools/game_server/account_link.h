#pragma once

#include <string>

namespace game_server {

/// Only a salted hash of it is kept.
class Password {
public:
    void set(const std::string &password);
    bool isSet() const { return !hash.empty(); }
    bool is(const std::string &typed) const;

    static void fields(auto &self, auto &&visit) { visit(self.salt, self.hash); }

private:
    std::string salt, hash;
};

/// What a player needs to load his profile on another device.
class AccountLink {
public:
    std::string email;
    Password password;

    /// A new code with which the owner of the address can have a new password. It replaces the one before.
    const std::string &makeResetCode();
    /// A code serves once, and is void after five wrong ones.
    bool takeResetCode(const std::string &code);

    static void fields(auto &self, auto &&visit) { visit(self.email, self.password); }

private:
    std::string resetCode;
    int triesLeft = 0;
};

/// Digits that nobody can guess.
std::string randomDigits(int count);

} // namespace game_server

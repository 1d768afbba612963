#pragma once

#include <filesystem>
#include <string>

/// What a client and its game server agree on.
struct OnlineSettings {
    std::string server; ///< scheme and host; empty: there is no online play
    std::string secretKey, IV, clientSecret, serverPassword;
    std::string replyIV; ///< 16 bytes
};

/// Reads the file; QUORVANT_SERVER in the environment goes before its server. Without a server when a value has the
/// wrong length, or when others could listen in on the way there.
OnlineSettings readOnlineSettings(const std::filesystem::path &file);

#pragma once

#include "online/settings.h"

#include <optional>
#include <string_view>

/// How client and server know each other, and how replies are sealed. Texts with cipher bytes are Base64.
namespace MCrypt {

/// Filled with zeros to whole blocks.
std::string Encrypt(std::string_view text, const OnlineSettings &settings);
/// A byte below 16 takes three digits, as the server expects it.
std::string bytesToHex(std::string_view base64);
/// The client's proof, the same in every request.
std::string cSecretKey(const OnlineSettings &settings);

/// Opens a reply; what fills its last block stays at its end. Nothing when it is no sealed text.
std::optional<std::string> DecryptString(std::string_view sealed, const OnlineSettings &settings);
/// Seals a reply, as the server does.
std::string EncryptString(std::string text, const OnlineSettings &settings);

} // namespace MCrypt

#pragma once

#include <optional>
#include <string>
#include <string_view>

/// Packs the text of a game for its way to the game server: the length in 4 bytes and a gzip stream, as Base64.
std::string Compress(std::string_view text);
/// Nothing when the text is not of that form or claims more than 4 MiB.
std::optional<std::string> Decompress(std::string_view compressedText);
/// The same for a game that comes from the game server, as every device reads it: '+' and '/' are '-' and '_' there,
/// and all play on with the same texts.
std::optional<std::string> unpackGame(std::string_view packed);

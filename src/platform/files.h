#pragma once

#include <filesystem>
#include <optional>
#include <string>

/// The whole file; nothing, with the reason, when it cannot be read.
std::optional<std::string> readFile(const std::filesystem::path &path, std::string &reason);

/// Replaces the file's whole content. A fault on the way leaves the old file as it was and gives the reason.
bool replaceFile(const std::filesystem::path &path, std::string_view content, std::string &reason);

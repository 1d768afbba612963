#pragma once

#include <filesystem>
#include <string_view>

/// Where the game finds a file of its own, such as "languages/01-en.xml": in the folder "assets" beside the program,
/// else in the source tree that the program was built from.
std::filesystem::path assetPath(std::string_view name);

/// The same for what tools/art makes when the game is built: "pictures/flag_japan.png".
std::filesystem::path artPath(std::string_view name);

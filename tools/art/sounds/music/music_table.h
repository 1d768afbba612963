#pragma once

#include "sounds/music/style.h"

#include <filesystem>
#include <map>

using Styles = std::map<std::string, Style>;

/// Reads music.txt.
Styles readMusic(const std::filesystem::path &table);

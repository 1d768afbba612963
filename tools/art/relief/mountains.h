#pragma once

#include "relief/grid.h"

#include <filesystem>

/// How steep the land is by nature: gentle plains, and the ranges of mountains.txt.
Grid steepness(const std::filesystem::path &mountains);

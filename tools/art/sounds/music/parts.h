#pragma once

#include "sounds/music/score.h"

#include <map>

using Parts = std::map<std::string, void (*)(Part &, const std::vector<Bar> &)>;

/// Everything that a player can play, by its name in music.txt. To add one, write it in parts.cpp and name it in the
/// list at its end.
const Parts &parts();

#pragma once

#include "ui/framework/game_window.h"

#include <string>

/// What can't be heard on the page of a window while a screen reader is on, or is heard twice; empty when all is well.
/// The keyboard reaches every text by itself or as a part of something that has its words.
std::string notHeardOnce(GameWindow &window);

#pragma once

#include "ui/framework/game_window.h"

#include <string>

/// Opens the page of the active screen, and tells what can't be heard on it while a screen reader is on, or is heard
/// twice; empty when all is well. The keyboard reaches every text by itself or as a part of something that has its
/// words.
std::string heardAmiss(GameWindow &window);

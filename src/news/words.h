#pragma once

#include "state/vantor_handler.h"

/// What several pages say, or pages and news.

/// That the player's country is under blockade, and what ends it.
std::string blockadeText(const Vantor_Handler &h);
/// ... when a human has agreed to a cease-fire; empty for who plays alone.
std::string blockadeAmongHumans(const Vantor_Handler &h);

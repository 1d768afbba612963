#pragma once

#include "news/headlines.h"
#include "ui/framework/game.h"
#include "ui/framework/row.h"

/// A line of the month's story, not yet to be pressed.
Row headlineRow(const Texts &texts, const Headline &headline);
/// The page that tells more of it, made ready to be opened.
To reportOn(Game &game, const Headline &headline);

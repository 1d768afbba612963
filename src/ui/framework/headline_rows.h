#pragma once

#include "news/headlines.h"
#include "platform/texts.h"
#include "ui/framework/row.h"
#include "ui/framework/to.h"

/// A line of the month's story, not yet to be pressed.
Row headlineRow(const Texts &texts, const Headline &headline);
/// The page that tells more of it, made ready to be opened.
To reportOn(Vantor_Handler &h, const Headline &headline);

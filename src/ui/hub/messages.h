#pragma once

#include "ui/hub/phrase.h"

/// What the message pop-up says by the number of a message; none for a number without one.
const Phrase *messageNumbered(int number);

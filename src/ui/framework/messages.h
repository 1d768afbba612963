#pragma once

#include "news/phrase.h"

/// What the message pop-up says for one of message::; nullptr where it has nothing to say.
const Phrase *textOfMessage(int message);

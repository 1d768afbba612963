#pragma once

#include "platform/texts.h"
#include "state/vantor_handler.h"

/// What the message pop-up says for one of message::; empty where it has nothing to say.
std::string textOfMessage(const Texts &texts, const Vantor_Handler &h, int message);

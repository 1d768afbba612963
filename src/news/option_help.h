#pragma once

#include "news/phrase.h"

/// What is to be known of an option before it is chosen, line by line. An empty line parts two sections. An option that
/// nothing is told of has no lines.
const std::vector<Phrase> &optionHelp(int optionInformationScreen, int optionInformationType);

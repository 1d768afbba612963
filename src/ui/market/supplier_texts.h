#pragma once

#include "rules/arms_market.h"

/// What keeps arms from a country, an embargo or a blockade, and what ends it; empty for neither.
std::string cutOffText(const Vantor_Handler &h, int country);
/// How often can be bought where countries trade arms, and how much one of them sells; empty elsewhere.
std::string limitsText(const Texts &texts, const Country &buyer, int supplier);

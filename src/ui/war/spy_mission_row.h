#pragma once

#include "platform/texts.h"
#include "state/country.h"
#include "ui/framework/row.h"

/// A mission by its scene, its name and its price, which is red where the treasury is too small.
Row spyMissionRow(const Texts &texts, const Country &country, int mission);

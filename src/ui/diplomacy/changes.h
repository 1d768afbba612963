#pragma once

#include "platform/texts.h"
#include "state/diplomacy_report.h"
#include "ui/framework/row.h"

/// The figures that an order changed, with a cell for each side: before and after, or by how much where the country
/// isn't the player's. A side on which nothing changed has an empty one.
std::vector<Row> changedFigures(const Texts &texts, const DiplomacyReport &report, int player);

#pragma once

#include "platform/texts.h"
#include "state/country.h"
#include "ui/framework/row.h"

/// How many a country has of each kind of forces, in the order of force::Kind.
std::vector<Row> forceRows(const Texts &texts, const Country &country);

#pragma once

#include "state/cells.h"

/// A row in which everybody is neutral but these.
inline PerCountry<int> relationsWith(std::initializer_list<std::pair<int, int>> entries)
{
    PerCountry<int> relations;
    relations.fill(7);
    for (const auto &[country, level] : entries)
        relations[country] = level;
    return relations;
}

#pragma once

#include "state/row.h"

/// Forces that stand together on land.
struct LandForces {
    i64 Troops = 0;
    int APCs = 0, Tanks = 0, Robots = 0, Artillery = 0;

    bool operator==(const LandForces &) const = default;
};

/// The borders of a country, value by value: is there a common border (1) with another country, and what stands at it.
struct BorderRow {
    PerCountry<int> Country{}, Troops{}, Tanks{}, Artillery{}, APCs{}, Robots{};

    BorderRow() = default;
    explicit BorderRow(const Cells<int> &stored)
    {
        for (int at = 0; at < valueCount; ++at)
            (this->*order[at % 6])[at / 6] = stored[at];
    }
    /// The row as TblBorders keeps it.
    BorderCells cells() const
    {
        BorderCells stored;
        for (int at = 0; at < valueCount; ++at)
            stored.set(at, (this->*order[at % 6])[at / 6]);
        return stored;
    }
    LandForces forces(int country) const
    {
        return {Troops[country], APCs[country], Tanks[country], Robots[country], Artillery[country]};
    }
    bool operator==(const BorderRow &) const = default;

private:
    static constexpr int valueCount = BorderCells::length;
    /// What the table holds for each country, in its order.
    static constexpr PerCountry<int> BorderRow::*order[] = {&BorderRow::Country, &BorderRow::Troops,
                                                            &BorderRow::Tanks,   &BorderRow::Artillery,
                                                            &BorderRow::APCs,    &BorderRow::Robots};
};

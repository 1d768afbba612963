#pragma once

#include "state/row.h"

/// Forces that stand together on land.
struct LandForces {
    i64 Troops = 0, APCs = 0, Tanks = 0, Robots = 0, Artillery = 0;

    bool operator==(const LandForces &) const = default;
};
/// So that the same is done with each kind.
inline constexpr i64 LandForces::*landForceKinds[] = {&LandForces::Troops, &LandForces::APCs, &LandForces::Tanks,
                                                      &LandForces::Robots, &LandForces::Artillery};

/// The borders of a country, value by value: is there a common border (1) with another country, and what stands at it.
struct BorderRow {
    PerCountry<int> Country{}, Troops{}, Tanks{}, Artillery{}, APCs{}, Robots{};

    BorderRow() = default;
    explicit BorderRow(const Cells<int> &stored)
    {
        std::size_t at = 0;
        for (std::size_t country = 0; country <= countries; ++country)
            for (const auto column : order)
                (this->*column)[country] = stored[at++];
    }
    /// The row as TblBorders keeps it.
    BorderCells cells() const
    {
        std::array<int, BorderCells::length> stored;
        std::size_t at = 0;
        for (std::size_t country = 0; country <= countries; ++country)
            for (const auto column : order)
                stored[at++] = (this->*column)[country];
        return BorderCells(stored);
    }
    LandForces forces(int country) const
    {
        return {Troops[country], APCs[country], Tanks[country], Robots[country], Artillery[country]};
    }
    bool operator==(const BorderRow &) const = default;

private:
    /// What the table holds for each country, in its order.
    static constexpr PerCountry<int> BorderRow::*order[] = {&BorderRow::Country, &BorderRow::Troops,
                                                            &BorderRow::Tanks,   &BorderRow::Artillery,
                                                            &BorderRow::APCs,    &BorderRow::Robots};
};

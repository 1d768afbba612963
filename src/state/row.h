#pragma once

#include "state/cells.h"

#include <string>

/// An array column of a fixed length: a stored row that is shorter or longer is brought to it.
template <std::size_t Length> struct FixedCells : Cells<int> {
    FixedCells() : Cells(zeros(Length)) {}
    FixedCells(const Cells<int> &cells) : Cells(cells) {}
    explicit FixedCells(const std::array<int, Length> &values) : Cells(values) {}
    static constexpr std::size_t length = Length;
};
using CountryCells = FixedCells<countries + 1>;
using BorderCells = FixedCells<6 * (countries + 1)>;

/// Members that are counted from 1: the player slots, missions and so on. Entry 0 is nobody's.
template <class T, std::size_t Count = 8> struct Numbered {
    static constexpr int count = static_cast<int>(Count);
    T &operator[](std::int64_t number) { return values[static_cast<std::size_t>(number)]; }
    const T &operator[](std::int64_t number) const { return values[static_cast<std::size_t>(number)]; }
    bool operator==(const Numbered &) const = default;

    std::array<T, Count + 1> values{};
};
using TwelveInts = Numbered<int, 12>;
struct ScenarioSlot;
using ScenarioSlots = Numbered<ScenarioSlot, 10>;

/// Makes the struct of a row from the list of its columns. columns() shows each column with its stored name.
#define ROW_MEMBER(type, name) type name{};
#define ROW_VISIT(type, name) visit("_" #name, row.name);
#define TABLE_ROW(Row, COLUMNS)                                                                                        \
    struct Row {                                                                                                       \
        COLUMNS(ROW_MEMBER)                                                                                            \
        bool operator==(const Row &) const = default;                                                                  \
        template <class Visit> static void columns(Row &row, Visit &&visit) { COLUMNS(ROW_VISIT) }                     \
    };

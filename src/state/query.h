#pragma once

#include <algorithm>
#include <functional>
#include <iterator>
#include <vector>

/// The few ways in which stored tables are asked and changed.
namespace query {

/// Filters: the column holds this value; is above 0; two columns link the two countries in either direction.
template <class Row> auto is(int Row::*column, int value)
{
    return [=](const Row &row) { return row.*column == value; };
}
template <class Row> auto above0(int Row::*column)
{
    return [=](const Row &row) { return row.*column > 0; };
}
template <class Row> auto between(int Row::*from, int Row::*to, int a, int b)
{
    return [=](const Row &row) { return (row.*from == a && row.*to == b) || (row.*from == b && row.*to == a); };
}

/// The first row with the key, or nullptr.
template <class Row> Row *find(std::vector<Row> &table, int Row::*key, int id)
{
    const auto found = std::ranges::find(table, id, key);
    return found == table.end() ? nullptr : &*found;
}
/// Puts the row in place of the first one with its key; false when there is none.
template <class Row> bool update(std::vector<Row> &table, int Row::*key, Row row)
{
    Row *const stored = find(table, key, row.*key);
    if (stored)
        *stored = std::move(row);
    return stored;
}
template <class Row, class Filter> int count(const std::vector<Row> &table, Filter filter)
{
    return static_cast<int>(std::ranges::count_if(table, filter));
}
template <class Row, class Filter> std::vector<Row> rows(const std::vector<Row> &table, Filter filter)
{
    std::vector<Row> result;
    std::ranges::copy_if(table, std::back_inserter(result), filter);
    return result;
}
/// Ascending and descending by a column; rows with equal values keep their order.
template <class Row> std::vector<Row> sorted(std::vector<Row> list, int Row::*column)
{
    std::ranges::stable_sort(list, {}, column);
    return list;
}
template <class Row> std::vector<Row> reversed(std::vector<Row> list, int Row::*column)
{
    std::ranges::stable_sort(list, std::greater(), column);
    return list;
}
/// 0 for an empty table.
template <class Row> int largest(const std::vector<Row> &table, int Row::*column)
{
    const auto found = std::ranges::max_element(table, {}, column);
    return found == table.end() ? 0 : *found.*column;
}

} // namespace query

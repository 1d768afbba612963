#include "ui/diplomacy/changes.h"

#include "rules/diplomacy_orders.h"
#include "state/amounts.h"
#include "state/map.h"

/// Before and after; of another country "+2,000", for only spies find out what it has in all.
static Cell changeOf(const FigureChange &change, bool isOwn, Text money = Text::dollars)
{
    const auto figure = [&](i64 amount) {
        return change.name == Text::treasury
                   ? dollars(currentTexts(), amount, money)
                   : getFormatedAmount(amount) + (change.name == Text::approval_rating ? "%" : "");
    };
    if (isOwn)
        return {figure(change.before), figure(change.after)};
    const i64 difference = change.after - change.before;
    return {.value = (difference < 0 ? "−" : "+") + figure(std::abs(difference))};
}

std::vector<Row> changedFigures(const Texts &texts, const DiplomacyReport &report, int player)
{
    std::vector<Row> rows;
    const auto add = [&](std::size_t side, bool isOwn, const FigureChange &change) {
        const std::string name =
            texts[change.name] + (change.name == Text::treasury ? " (" + texts[Text::million] + ")" : "");
        auto row = std::ranges::find(rows, name, &Row::title);
        if (row == rows.end())
            row = rows.insert(row, {.title = name, .cells = {{}, {}}});
        Cell &cell = row->cells[side];
        cell = changeOf(change, isOwn);
        const Cell heard = changeOf(change, isOwn, Text::millions_of_dollars); // the unit with the number
        cell.spoken = texts[change.name] + ", " + Map::CountryText(side == 0 ? report.sender : report.target) + ": " +
                      heard.label + (isOwn ? " → " : "") + heard.value;
    };
    for (const FigureChange &change : changes(report.before.sender, report.after.sender))
        add(0, report.sender == player, change);
    for (const FigureChange &change : changes(report.before.target, report.after.target))
        add(1, report.target == player, change);
    if (report.before.approval != report.after.approval)
        add(report.target == player, true, {Text::approval_rating, report.before.approval, report.after.approval});
    return rows;
}

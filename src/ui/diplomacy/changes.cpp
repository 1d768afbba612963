#include "ui/diplomacy/changes.h"

#include "rules/diplomacy_orders.h"
#include "state/amounts.h"
#include "state/map.h"

static std::string figure(Text name, i64 amount)
{
    return name == Text::treasury ? dollars(currentTexts(), amount)
                                  : getFormatedAmount(amount) + (name == Text::approval_rating ? "%" : "");
}

/// "+2,000": only spies find out what another country has in all.
static std::string whatChangedHands(const FigureChange &change)
{
    const i64 difference = change.after - change.before;
    return (difference < 0 ? "−" : "+") + figure(change.name, std::abs(difference));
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
        cell = isOwn ? Cell{figure(change.name, change.before), figure(change.name, change.after)}
                     : Cell{.value = whatChangedHands(change)};
        cell.spoken = name + ", " + Map::CountryText(side == 0 ? report.sender : report.target) + ": " + cell.label +
                      (isOwn ? " → " : "") + cell.value;
    };
    for (const FigureChange &change : changes(report.before.sender, report.after.sender))
        add(0, report.sender == player, change);
    for (const FigureChange &change : changes(report.before.target, report.after.target))
        add(1, report.target == player, change);
    if (report.before.approval != report.after.approval)
        add(report.target == player, true, {Text::approval_rating, report.before.approval, report.after.approval});
    return rows;
}

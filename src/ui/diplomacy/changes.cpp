#include "ui/diplomacy/changes.h"

#include "rules/diplomacy_orders.h"
#include "state/amounts.h"

static std::string figure(Text name, i64 amount)
{
    return name == Text::money ? dollars(currentTexts(), amount)
                               : getFormatedAmount(amount) + (name == Text::GAMEUPDATE2046 ? "%" : "");
}

std::vector<Row> changedFigures(const Texts &texts, const DiplomacyReport &report)
{
    std::vector<Row> rows;
    const auto add = [&](int side, const FigureChange &change) {
        const std::string name =
            texts[change.name] + (change.name == Text::money ? " (" + texts[Text::million] + ")" : "");
        auto row = std::ranges::find(rows, name, &Row::title);
        if (row == rows.end())
            row = rows.insert(row, {.title = name, .cells = {{}, {}}});
        row->cells[side] = {figure(change.name, change.before), figure(change.name, change.after)};
    };
    for (const FigureChange &change : changes(report.before.sender, report.after.sender))
        add(0, change);
    for (const FigureChange &change : changes(report.before.target, report.after.target))
        add(1, change);
    if (report.before.approval != report.after.approval)
        add(0, {Text::GAMEUPDATE2046, report.before.approval, report.after.approval});
    return rows;
}

#include "ui/multiplayer/filter_menu.h"

#include "ui/multiplayer/paged_list.h"

void FilterMenu::redrawOptions(const Texts &texts)
{
    auto &filtered = game.screens.get<PagedList>(list);
    title = texts[Text::search] + ": " + texts[filtered.kind.title];
    back = texts[filtered.kind.title];
    std::vector<Row> rows;
    for (const Text name : filtered.kind.filters) {
        const int filter = static_cast<int>(rows.size()) + 1;
        rows.push_back({.title = texts[name],
                        .press =
                            [this, &filtered, filter] {
                                filtered.choose(filter);
                                goBack();
                            },
                        .chosen = filter == filtered.filter()});
    }
    options.setRows(std::move(rows));
}

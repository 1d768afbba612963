#include "ui/news/menuSelectNews.h"

#include "ui/news/news_kinds.h"

void menuSelectNews::redrawOptions(const Texts &texts)
{
    title = texts[Text::news];
    back = texts[Text::briefing];
    std::vector<Row> rows;
    for (const NewsKind &kind : newsKinds)
        rows.push_back({.title = texts[kind.title], .pictures = {{.picture = kind.picture}}, .press = [this, &kind] {
                            showAllCountriesData(h);
                            leaveFor(kind.list);
                        }});
    rows.push_back({.title = texts[Text::briefing], .pictures = {{.picture = "icon_main"}}, .press = [this] {
                        leaveFor(To::popEnterGameMessage);
                    }});
    options.setRows(std::move(rows));
}

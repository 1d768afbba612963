#include "ui/news/showGameNewsSpy.h"

#include "news/news_lists.h"

void showGameNewsSpy::redraw(const Texts &texts)
{
    NewsList::redraw(texts);
    message = texts[Text::missions_to_investigate];
}

std::vector<Row> showGameNewsSpy::newsRows()
{
    std::vector<Row> rows;
    for (GameNewsSpyData &news : News::spyList(h))
        rows.push_back({.title = std::move(news.TxtSpyMission),
                        .detail = std::move(news.TxtResult),
                        .pictures = {{.picture = std::move(news.ImgSM)}},
                        .press = [this, id = news.SpyID] { openReport(To::showGameNewsSpyResults, id); },
                        .titleRole = roleOf(news.tone)});
    return rows;
}

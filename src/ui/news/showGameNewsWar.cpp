#include "ui/news/showGameNewsWar.h"

#include "news/news_lists.h"

std::vector<Row> showGameNewsWar::newsRows()
{
    std::vector<Row> rows;
    for (GameNewsWarData &news : News::warList(h)) {
        rows.push_back(
            {.title = std::move(news.TxtWarAction),
             .pictures = {{.picture = std::move(news.ImgAttacker)}, {.picture = std::move(news.ImgDefender)}},
             .titleRole = news.tone == Tone::neutral ? othersRole() : roleOf(news.tone)});
        if (!news.hasReport)
            continue;
        rows.back().press = [this, id = news.WarID] { openReport(id); };
        rows.back().buttons = {{.text = textOf(Text::new_update6), .press = rows.back().press}};
    }
    return rows;
}

void showGameNewsWar::openReport(int WarID)
{
    h.backToNews = true;
    h.newID = WarID;
    open(To::showGameNewsWarResults);
}

#include "ui/news/showGameNewsWar.h"

#include "news/news_lists.h"

std::vector<Row> showGameNewsWar::newsRows()
{
    std::vector<Row> rows;
    for (GameNewsWarData &news : News::warList(h)) {
        rows.push_back({.title = std::move(news.TxtWarAction),
                        .pictures = {{.picture = std::move(news.ImgAttacker), .kind = Picture::Portrait},
                                     {.picture = std::move(news.ImgDefender), .kind = Picture::Portrait}},
                        .titleRole = news.tone == Tone::neutral ? othersRole() : roleOf(news.tone)});
        if (news.hasReport)
            rows.back().press = [this, id = news.WarID] { openReport(id); };
    }
    return rows;
}

void showGameNewsWar::openReport(int WarID)
{
    h.backToNews = true;
    h.newID = WarID;
    open(To::showGameNewsWarResults);
}

#include "ui/news/showGameNewsWar.h"

#include "news/news_lists.h"

/// The player's own wars first, then what changes the map, then the fighting, and who moved where at the end.
static int importance(const GameNewsWarData &news)
{
    return news.isOwn ? 0 : news.isMilestone ? 1 : news.hasReport ? 2 : 3;
}

std::vector<Row> showGameNewsWar::newsRows()
{
    std::vector<GameNewsWarData> list = News::warList(h);
    std::ranges::stable_sort(list, {}, importance);
    std::vector<Row> rows;
    for (GameNewsWarData &news : list) {
        rows.push_back({.title = std::move(news.TxtWarAction),
                        .subject = std::move(news.particulars),
                        .pictures = {{.picture = std::move(news.ImgAttacker), .kind = Picture::Portrait},
                                     {.picture = std::move(news.ImgDefender), .kind = Picture::Portrait}},
                        .titleRole = news.isOwn || news.isMilestone ? roleOf(news.tone) : othersRole(),
                        .marked = news.isMilestone});
        if (news.hasReport)
            rows.back().press = [this, id = news.WarID] { openReport(To::showGameNewsWarResults, id); };
    }
    return rows;
}

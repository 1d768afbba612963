#include "ui/news/showGameNewsEconomy.h"

#include "news/headlines.h"
#include "news/news_lists.h"
#include "turn/repair.h"
#include "ui/news/headline_rows.h"
#include "ui/news/showGameNewsReward.h"

void showGameNewsEconomy::activated()
{
    if (!h.sawRewardScreen && showGameNewsReward::isDue(game)) {
        return leaveFor(To::showGameNewsReward);
    }
    if (h.activateBordersFix)
        repairBorders(h);
    CountryNews::activated();
}

void showGameNewsEconomy::redraw(const Texts &texts)
{
    CountryNews::redraw(texts);
    const std::vector<Headline> story = News::headlines(h);
    title.speak("");
    if (story.empty() || !story[0].isOwn)
        return headline.setRows({});
    Row row = headlineRow(texts, story[0]);
    if (!staysInPlace()) // whoever comes back from its report knows it
        title.speak(texts[myTitle] + ", " + row.title);
    row.press = [this, first = story[0]] { leaveFor(reportOn(game, first)); };
    headline.setRows({std::move(row)});
}

std::vector<Row> showGameNewsEconomy::newsRows()
{
    std::vector<Row> rows;
    for (GameNewsEconomyData &news : News::economyList(h))
        rows.push_back({.title = std::move(news.CountryName),
                        .detail = std::move(news.TxtNews),
                        .pictures = {{.picture = std::move(news.CountryFlag), .kind = Picture::Portrait}},
                        .signs = {{.picture = std::move(news.TypeNews)}}});
    return rows;
}

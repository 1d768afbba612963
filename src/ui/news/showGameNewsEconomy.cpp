#include "ui/news/showGameNewsEconomy.h"

#include "news/news_lists.h"
#include "turn/repair.h"
#include "ui/news/showGameNewsReward.h"

void showGameNewsEconomy::activated()
{
    h.getPlayingCountryData();
    if (!h.sawRewardScreen && showGameNewsReward::isDue(game)) {
        return leaveFor(To::showGameNewsReward);
    }
    if (h.activateBordersFix)
        repairBorders(h);
    CountryNews::activated();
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

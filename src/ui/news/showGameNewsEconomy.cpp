#include "ui/news/showGameNewsEconomy.h"

#include "news/headlines.h"
#include "ui/news/headline_rows.h"
#include "ui/news/showGameNewsReward.h"

void showGameNewsEconomy::activated()
{
    if (!h.sawRewardScreen && showGameNewsReward::isDue(game))
        return leaveFor(To::showGameNewsReward);
    CountryNews::activated();
}

void showGameNewsEconomy::redraw(const Texts &texts)
{
    CountryNews::redraw(texts);
    std::vector<Headline> story = News::headlines(h);
    if (ownCountry(h).Mode != mode::spectator) // who has a country reads only what concerns it most
        story.resize(!story.empty() && story[0].isOwn);
    std::vector<Row> rows;
    for (const Headline &line : story) {
        rows.push_back(headlineRow(texts, line));
        rows.back().press = [this, line] { leaveFor(reportOn(game, line)); };
    }
    const bool isKnown = rows.empty() || staysInPlace(); // whoever comes back from its report has heard it
    title.speak(isKnown ? "" : texts[myTitle] + ", " + rows[0].title);
    headline.setRows(std::move(rows));
}

std::vector<Row> showGameNewsEconomy::newsRows()
{
    std::vector<Row> rows;
    for (GameNewsEconomyData &news : News::economyList(h, scope()))
        rows.push_back({.title = std::move(news.CountryName),
                        .detail = std::move(news.TxtNews),
                        .pictures = {{.picture = std::move(news.CountryFlag), .kind = Picture::Portrait}},
                        .signs = {{.picture = std::move(news.TypeNews)}}});
    return rows;
}

#include "ui/news/menuSelectNews.h"

static constexpr struct {
    Text name;
    const char *picture;
    To list;
    int screenNumber;
} newsLists[] = {
    {Text::multiplayer519, "news_general", To::showGameNewsGeneral, 30},
    {Text::economy_news, "icon_economy", To::showGameNewsEconomy, 10},
    {Text::relations_news_title, "icon_diplomacy", To::showGameNewsRelations, 31},
    {Text::spy_news_title, "icon_spy", To::showGameNewsSpy, 32},
    {Text::war_news_title, "icon_war", To::showGameNewsWar, 33},
};

void menuSelectNews::redrawOptions(const Texts &texts)
{
    h.getPlayingCountryData();
    menuTitle = texts[Text::news];
    ExitIcon = texts[Text::game_instructions54];
    std::vector<Row> rows;
    for (const auto &news : newsLists)
        rows.push_back({.title = texts[news.name],
                        .pictures = {{.picture = news.picture}},
                        .press = [this, &news] { openNews(news.list, news.screenNumber); },
                        .visible = exists(news.list)});
    rows.push_back({.title = texts[Text::MAINPAGE100], .pictures = {{.picture = "icon_main"}}, .press = [this] {
                        openBriefing();
                    }});
    options.setRows(std::move(rows));
}

void menuSelectNews::openBriefing()
{
    StopSound();
    open(To::popEnterGameMessage);
}

void menuSelectNews::openNews(To list, int screenNumber)
{
    StopSound();
    h.showScreenNumber = screenNumber;
    if (list == To::showGameNewsEconomy || list == To::showGameNewsRelations) {
        constexpr int everyCountry = 7;
        h.selectedRegionDone = everyCountry;
        h.DCountryID = 0;
    }
    open(list);
}

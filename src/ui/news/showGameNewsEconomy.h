#pragma once

#include "ui/news/country_news.h"

/// What the countries bought, researched and traded. The first thing the player sees after a month.
class showGameNewsEconomy : public CountryNews {
    Q_OBJECT
public:
    explicit showGameNewsEconomy(Game &runningGame) : CountryNews(runningGame, Text::economy_news) {}

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    int countOf(int country) override { return h.db.countEconomyNewsByCountryID(country); }
    std::vector<Row> newsRows() override;
};

#pragma once

#include "ui/news/country_news.h"

struct GameNewsRelationsData;

/// What countries did to each other, and what they offer to the player.
class showGameNewsRelations : public CountryNews {
    Q_OBJECT
public:
    explicit showGameNewsRelations(Game &runningGame) : CountryNews(runningGame, Text::diplomacy_news) {}

protected:
    void activated() override;
    int countOf(int country) override { return h.db.checkRelationsNewsByCountryID(country); }
    std::vector<Row> filters(const Texts &texts) override;
    std::vector<Row> newsRows() override;

private:
    bool isOwn(const GameNewsRelationsData &news) const;
    Row newsRow(const GameNewsRelationsData &news);
    RowButton portrait(const std::string &picture, int country);
    void openOffer(int RelationsID);
};

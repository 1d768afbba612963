#pragma once

#include "ui/news/news_list.h"

/// Missions against the player's country. Each can be looked into.
class showGameNewsSpy : public NewsList {
    Q_OBJECT
public:
    explicit showGameNewsSpy(Game &runningGame) : NewsList(runningGame, Text::espionage_news) {}

protected:
    void redraw(const Texts &texts) override;
    std::vector<Row> newsRows() override;
};

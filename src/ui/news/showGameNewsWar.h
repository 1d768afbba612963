#pragma once

#include "ui/news/news_list.h"

/// The war operations of the month. Those with figures open their report.
class showGameNewsWar : public NewsList {
    Q_OBJECT
public:
    explicit showGameNewsWar(Game &runningGame) : NewsList(runningGame, Text::war_news) {}

protected:
    std::vector<Row> newsRows() override;
};

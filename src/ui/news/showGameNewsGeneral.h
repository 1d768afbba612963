#pragma once

#include "ui/news/news_list.h"

/// Events in the player's own country.
class showGameNewsGeneral : public NewsList {
    Q_OBJECT
public:
    explicit showGameNewsGeneral(Game &runningGame) : NewsList(runningGame, Text::general_news) {}

protected:
    void redraw(const Texts &texts) override;
    std::vector<Row> newsRows() override;
};

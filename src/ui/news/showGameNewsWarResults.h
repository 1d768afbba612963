#pragma once

#include "ui/news/report_screen.h"

/// What a war operation cost both sides.
class showGameNewsWarResults : public ReportScreen {
    Q_OBJECT
public:
    explicit showGameNewsWarResults(Game &runningGame);
    const Button *keyboardStart() const override { return &imageNewsTop; }
    void tell(const News::WarEvent &newEvent) { event = newEvent, fromNews = false; }
    void tellNews(int WarID) override;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void activateButton() override;
    void forgetOrder() override;

private:
    News::WarEvent event;
};

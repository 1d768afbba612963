#pragma once

#include "ui/news/report_screen.h"

/// What spies achieved: the player's own, with all they found out, or unknown ones, who can be investigated once.
class showGameNewsSpyResults : public ReportScreen {
    Q_OBJECT
public:
    explicit showGameNewsSpyResults(Game &runningGame);
    void tell(const SpyReport &newReport) { report = newReport, fromNews = false; }
    void tellNews(int newID) override;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void activateButton() override;

private:
    Row protectionRow(const Texts &texts);

    SpyReport report;
    int SpyID = 0; ///< of the row that it was read from
    int investigation = investigation::notMade;
};

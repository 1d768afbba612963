#pragma once

#include "ui/framework/list_screen.h"
#include "ui/framework/tones.h"

/// A list of the month's news. Without any it says so, to a sound of its own, until the player leaves.
class NewsList : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(NewsList)
    CONTROL(Label, message)
    CONTROL(Button, jump)
    CONTROL(List, kinds)
    CONTROL(List, headline) // what concerns the player most, above the page that opens a month
    BUTTON(Button, next, leaveFor(To::popEnterGameMessage))
public:
    NewsList(Game &runningGame, Text newsTitle);
    const char *sharedPage() const override { return "NewsPage"; }
    /// Who has read a report reads on.
    bool staysInPlace() const override
    {
        return opener == To::showGameNewsWarResults || opener == To::showGameNewsSpyResults;
    }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() final;
    void goBack() override { open(To::menuSelectNews); }

    /// What is about others stands back behind what concerns the player.
    Role othersRole() const;
    /// As many as the tab of the list says.
    virtual int countNews();
    virtual std::vector<Row> newsRows() = 0;
    /// The full report of a row of the news.
    void openReport(To report, int id);

    const Text myTitle;

private:
    bool hasNews = false; ///< from whomever the list is about now
};

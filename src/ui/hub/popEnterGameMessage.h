#pragma once

#include "map/map_placement.h"
#include "news/headlines.h"
#include "ui/framework/screen.h"

/// Opens a player's month: how things stand, and at first what the game is about. Each figure leads to what it counts.
class popEnterGameMessage : public Screen {
    Q_OBJECT
    NAME_IN_QML(EnterGameMessage)
    CONTROL(List, sentences)
    CONTROL(Label, heading)
    CONTROL(List, situation)
    CONTROL(List, welcome)
    BUTTON(Button, closeButton, backKey())
public:
    using Screen::Screen;

protected:
    void created() override { showPlace(homeCountry); }
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameMainScreen); }

private:
    std::string modeTitle(const Texts &texts) const;
    /// The first month: the aim of the mode, then how to begin.
    std::vector<std::string> introduction(const Texts &texts) const;
    std::string howToWin(const Texts &texts) const;
    /// Those of a sandbox, a line each.
    std::string chosenRules(const Texts &texts) const;
    std::string invadersLeft() const;
    /// Where orders are given, as the menu names it.
    std::string placesForOrders(const Texts &texts) const;
    /// What only this mode has to tell. A new infection is told once.
    std::vector<std::string> modeNews(const Texts &texts);
    std::vector<std::string> zombieNews(const Texts &texts);
    std::string monthsUntilCure(const Texts &texts) const;
    std::vector<Row> situationRows(const Texts &texts);
    std::vector<Row> figureRows(const Texts &texts);
    /// Which wars can cost the country this month.
    std::string dangerText(const Texts &texts) const;
    Row storyRow(const Texts &texts, const Headline &headline);
    /// They say how the player stands to others, which an answer changes.
    void renewSubjects();
    void leadTo(To target);
    /// What was looked at last on the pages that it leads to.
    void forgetChoices();

    std::vector<Headline> story; ///< as it was when the briefing was opened: an offer stays when it is answered
    bool isThreatened = false;   ///< likewise: the wars stand above the story
};

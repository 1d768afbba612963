#pragma once

#include "ui/framework/screen.h"

/// Who holds the player's country, or how it was lost.
std::string LostReasons(int ownerCode);
/// The title that a result earns.
std::string GameScoreText(int score, int gameEndStatus, int countriesOwned);

/// How the game ended, beside the map as it became. Adds the result to the leaderboard, once.
class showGameEnd : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameEnd)
    CONTROL(Label, endText1)
    CONTROL(List, figures)
    CONTROL(Image, gifPlayer)
    BUTTON(Button, achievement, leaveFor(To::showAchievementsScreen))
    BUTTON(Button, NewGame_txt, backKey())
public:
    using Screen::Screen;
    /// Whoever hurries through the months sees that they are over.
    double timeToLook() const override { return 1.5; }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(othersWait() ? To::showGamePassTurn : To::showGameStartScreen); }

private:
    /// Other players go on, and wait for this one to pass.
    bool othersWait();
    std::string outcomeText(const Texts &texts) const;
    std::string story(const Texts &texts) const;
    std::string lastCountry(const Texts &texts) const;
    std::vector<Row> figureRows(const Texts &texts) const;
};

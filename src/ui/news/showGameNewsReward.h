#pragma once

#include "ui/framework/screen.h"

/// Takes the place of the economy news on a few turns, once: asks the player to invite friends or to rate the game.
class showGameNewsReward : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameNewsReward)
    CONTROL(Label, message)
    CONTROL(Image, gifPlayer)
    BUTTON(Button, actionButton, actionClicked())
    BUTTON(Button, menuButton, leaveFor(To::menuSelectNews))
public:
    using Screen::Screen;
    /// Only players who keep coming back are asked.
    static bool isDue(Game &game);

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameNewsEconomy); }

private:
    void actionClicked();
    void rate();

    std::string messageInvite;
};

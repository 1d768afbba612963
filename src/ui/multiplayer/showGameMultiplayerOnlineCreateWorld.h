#pragma once

#include "ui/setup/setup_screen.h"

/// Puts a new online world together.
class showGameMultiplayerOnlineCreateWorld : public SetupScreen {
    Q_OBJECT
public:
    using SetupScreen::SetupScreen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartMultiPlayerOnlineScreen); }
    void showInformation() override { describe(subject::newWorld, 0); }
    void startGameClicked() override;

private:
    void forgetChoices();
    int missingChoice() const;
    Task createWorld();
};

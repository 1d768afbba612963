#pragma once

#include "ui/setup/setup_screen.h"

/// Puts a game for several players on one device together.
class showGameStartNewMultiplayer : public SetupScreen {
    Q_OBJECT
public:
    using SetupScreen::SetupScreen;

protected:
    void created() override;
    void activated() override;
    void redraw(const Texts &texts) override;
    void startGameClicked() override;

private:
    int missingChoice() const;
};

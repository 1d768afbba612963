#pragma once

#include "ui/framework/pop_up.h"

/// Asks before the game ends.
class popExitGame : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { game.platform.quit(); }
    void goBack() override { open(To::showGameStartScreen); }
};

#pragma once

#include "ui/framework/screen.h"

/// The keys of the game.
class menuKeyboard : public Screen {
    Q_OBJECT
    NAME_IN_QML(MenuKeyboard)
    CONTROL(List, keyboardKeys)
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameSettings); }
    void goBackButton() override { goBack(); }
};

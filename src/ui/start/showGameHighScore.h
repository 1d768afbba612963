#pragma once

#include "ui/framework/list_screen.h"

/// The results of all finished games, the newest first.
class showGameHighScore : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(GameHighScore)
    CONTROL(List, columns)
public:
    using ListScreen::ListScreen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::showGameStartScreen); }
};

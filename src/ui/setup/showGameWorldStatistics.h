#pragma once

#include "ui/framework/list_screen.h"

/// The forces with which each country begins a game.
class showGameWorldStatistics : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(GameWorldStatistics)
    CONTROL(List, columns)
public:
    using ListScreen::ListScreen;

protected:
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override;
};

#pragma once

#include "ui/framework/list_screen.h"

/// Who stands where in the world: most civilians first. It opens with the player's country in sight.
class showGameRanksAndPower : public ListScreen {
    Q_OBJECT
    NAME_IN_QML(GameRanksAndPower)
    CONTROL(List, columns)
    CONTROL(Button, jump)
    BUTTON(Button, ownRank, Q_EMIT showRow(ownRow))
public:
    using ListScreen::ListScreen;
    void pageShown() override { Q_EMIT showRow(ownRow); }

Q_SIGNALS:
    /// Puts a row into the middle of the table.
    void showRow(int row);

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override { open(To::menuSelectMain); }

private:
    int ownRow = -1;
};

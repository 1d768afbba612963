#pragma once

#include "ui/start/entry_screen.h"

/// With others: on this device or online.
class showGameStartMultiPlayerScreenNew : public EntryScreen {
    Q_OBJECT
public:
    using EntryScreen::EntryScreen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;

private:
    void loadGameStartNewMultiPlayerHotSeat();
    void loadGameStartNewMultiPlayerOnline();
};

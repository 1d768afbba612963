#pragma once

#include "ui/start/entry_screen.h"

/// Alone: a new game, the stored one, the manual save or the high scores.
class showGameStartSinglePlayerScreen : public EntryScreen {
    Q_OBJECT
public:
    using EntryScreen::EntryScreen;

protected:
    void redraw(const Texts &texts) override;

private:
    void loadGameStartNewSinglePlayer();
    void continueSinglePlayerGame();
    void loadGameFromBackup();
};

#pragma once

#include "ui/framework/screen.h"

/// What the player sees before a game runs: the game's name and a column of choices.
class EntryScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(EntryScreen)
    CONTROL(Label, motto)
    CONTROL(Label, versionTxt)
    CONTROL(List, choices)
    CONTROL(List, BottomPanelGO)
public:
    explicit EntryScreen(Game &runningGame) : Screen(runningGame) { back.hide(); }
    const char *sharedPage() const override { return "EntryPage"; }

protected:
    void activated() override;
    void goBack() override { open(To::showGameStartScreen); }
    /// Whoever stands here again has not begun the game that he put together.
    void bringGameBack();
    /// The instructions and the pages on the web, once the player has opened the start screen more often than
    /// that.
    void redrawPages(const Texts &texts, int openings);

private:
    void loadGameInformationScreen();
};

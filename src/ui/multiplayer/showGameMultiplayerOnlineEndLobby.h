#pragma once

#include "online/match.h"
#include "ui/framework/screen.h"

/// How a match has ended: one that is over just now, with the figures of its countries, or one from the history.
class showGameMultiplayerOnlineEndLobby : public Screen {
    Q_OBJECT
    NAME_IN_QML(FinalStandings)
    CONTROL(Label, outcome)
    CONTROL(List, world)
    CONTROL(List, columns)
    CONTROL(List, players)
    CONTROL(Label, aboutStar)
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override;

private:
    /// Who has won, in words.
    void showOutcome(const Texts &texts);
    Row rowOf(int slot, const Texts &texts);

    bool isFromHistory = false;
    Numbered<Multiplayer::EndStanding> standings; ///< none for a match from the history
};

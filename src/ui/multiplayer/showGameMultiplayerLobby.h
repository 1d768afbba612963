#pragma once

#include "ui/framework/screen.h"

/// Between the turns on one device: whose turn it is, and messages from player to player.
class showGameMultiplayerLobby : public Screen {
    Q_OBJECT
    NAME_IN_QML(HotSeatLobby)
    CONTROL(List, gameInformation)
    CONTROL(List, players)
    BUTTON(Button, startMenu, backKey())
    BUTTON(Button, readMessages, checkMessagesDone())
public:
    using Screen::Screen;
    /// The next step shows what only the next player may see.
    const Button *keyboardStart() const override { return isAnybodyPlaying() ? &back : &startMenu; }

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartScreen); }

private:
    bool isAnybodyPlaying() const;
    bool hasFallen(int slot) const;
    Row rowOf(int slot, const Texts &texts);
    void sendMessagePlayer(int slot);
    void checkMessagesDone();
};

#pragma once

#include "online/match.h"
#include "ui/framework/screen.h"

/// An online match between the turns: who plays, whose turn it is and how long it may last. Here a turn that was just
/// played goes to the server, and the game as it stands there comes back.
class showGameMultiplayerOnlineGameLobby : public Screen {
    Q_OBJECT
    NAME_IN_QML(OnlineLobby)
    CONTROL(List, players)
    CONTROL(List, world)
    CONTROL(Label, turnTime)
    CONTROL(Label, longestTurn)
    CONTROL(Label, status)
    BUTTON(Button, reload, ask(watch()))
    BUTTON(Button, newMessages, leaveFor(To::showGameMultiplayerOnlineMessagesLobby))
    BUTTON(Button, ending, callForAnEnd())
public:
    using Screen::Screen;

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartMultiPlayerOnlineScreen); }

private:
    /// The last choice counts.
    void ask(Task question);
    /// Sees every few seconds how the match stands. The turn on its way goes first; the server learns here, too, that
    /// the player has won.
    Task watch();
    /// Looks first: while this device slept, the player may have played the turn on another one. A server that says
    /// nothing doesn't hold him up for long.
    Task startTurn(int slot);
    /// The slot of the player who is to move; 0 when nobody is.
    int slotToMove() const;
    std::string statusText(const Texts &texts) const;
    bool isOwn(int slot) const
    {
        return h.onlineWorld.slots[slot].playerID >= 1 && h.onlineWorld.slots[slot].playerID == h.uID;
    }
    bool isOver() const;
    /// Who has won, when the server doesn't know yet: the device that should have told may have ended. The last one in
    /// tells it himself; he may still be playing.
    std::optional<Multiplayer::Winner> untoldVictory();
    void showTimeLeft();

    Row rowOf(int slot, const Texts &texts);
    void sendMessagePlayer(int slot);
    void callForAnEnd();

    int failure = message::none; ///< why the game could not be loaded
};

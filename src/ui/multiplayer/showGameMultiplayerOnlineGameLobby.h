#pragma once

#include "ui/framework/screen.h"

/// An online match between the turns: who plays, whose turn it is and how long it may last. Here a turn that was just
/// played goes to the server, and the game as it stands there comes back.
class showGameMultiplayerOnlineGameLobby : public Screen {
    Q_OBJECT
    QML_NAMED_ELEMENT(OnlineLobby)
    CONTROL(Label, title)
    CONTROL(Label, subtitle)
    CONTROL(List, players)
    CONTROL(List, world)
    CONTROL(Label, turnTime)
    CONTROL(Label, status)
    BUTTON(Button, reload, lookNow())
    BUTTON(Button, newMessages, leaveFor(To::showGameMultiplayerOnlineMessagesLobby))
    BUTTON(Button, ending, callForAnEnd())
    BUTTON(Button, back, backKey())
public:
    using Screen::Screen;

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartMultiPlayerOnlineScreen); }

private:
    enum class State { sending, loading, waiting };
    void lookNow();
    /// The turn on its way first, then the game as the server has it.
    Task update();
    /// While others play, looks every few seconds whether they are done.
    Task watchOthers();
    void takeAnswer(int answer);
    /// The slot of the player who is to move; 0 when nobody is.
    int slotToMove() const;
    std::string statusText(const Texts &texts) const;
    bool isOwn(int slot) const { return h.world.slots[slot].playerID >= 1 && h.world.slots[slot].playerID == h.uID; }
    void restartClock();
    void showTimeLeft();

    Row rowOf(int slot, const Texts &texts);
    void sendMessagePlayer(int slot);
    void callForAnEnd();

    State state = State::waiting;
    float secondsLeft = 0;
    int failure = message::none; ///< why the game could not be loaded
};

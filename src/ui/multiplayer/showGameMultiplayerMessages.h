#pragma once

#include "ui/multiplayer/message_composer.h"

/// Messages between the players of one device: those to the player whose turn it is, or one that he writes.
class showGameMultiplayerMessages : public MessageComposer {
    Q_OBJECT
public:
    using MessageComposer::MessageComposer;

    /// Begins a message of the player whose turn it is to that slot; without one he reads his own.
    static void address(Vantor_Handler &h, int slot = 0);

protected:
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameMultiplayerLobby); }
    void post() override;
    void checkMessagesDone() override { sendMessagePlayer(0); }

private:
    void redrawInbox(const Texts &texts);
    Row rowOf(const TblHotSeatMessages &message, const Texts &texts);
    void sendMessagePlayer(int slot);
};

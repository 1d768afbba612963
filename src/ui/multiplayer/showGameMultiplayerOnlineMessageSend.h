#pragma once

#include "ui/multiplayer/message_composer.h"

/// A message to another player of the match.
class showGameMultiplayerOnlineMessageSend : public MessageComposer {
    Q_OBJECT
public:
    using MessageComposer::MessageComposer;

    /// Begins a message to the player of that slot.
    static void address(Vantor_Handler &h, int slot);

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override;
    void post() override { start(sendMessage()); }

private:
    Task sendMessage();
};

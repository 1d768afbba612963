#pragma once

#include "ui/framework/pop_up.h"

/// Tells that a message is on its way, and leads to the lobby that it was sent from.
class popMessageSent : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::message_sent];
        popMessage = texts[Text::message_is_in_the_lobby];
        answerYes = texts[Text::close];
    }
    void clickYes() override { backKey(); }
    void goBackButton() override { backKey(); }
    void goBack() override { open(lobby()); }

private:
    To lobby() const
    {
        if (h.typeOfGamePlaying != gameKind::online)
            return To::showGameMultiplayerLobby;
        return h.messageScreenReturn == writtenFrom::onlineMessages ? To::showGameMultiplayerOnlineMessagesLobby
                                                                    : To::showGameMultiplayerOnlineGameLobby;
    }
};

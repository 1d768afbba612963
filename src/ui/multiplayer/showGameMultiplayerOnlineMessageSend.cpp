#include "ui/multiplayer/showGameMultiplayerOnlineMessageSend.h"

#include "online/match.h"

void showGameMultiplayerOnlineMessageSend::address(Vantor_Handler &h, int slot)
{
    h.mReceiverID = h.onlineWorld.slots[slot].playerID;
    h.mMessage = h.mCountry = 0;
}

void showGameMultiplayerOnlineMessageSend::activated()
{
    send.enable();
    MessageComposer::activated();
}

void showGameMultiplayerOnlineMessageSend::redraw(const Texts &texts)
{
    back = texts[h.messageScreenReturn == writtenFrom::onlineMessages ? Text::message_list : Text::lobby];
    redrawMessage(texts, h.countrySelect[Multiplayer::slotOfPlayer(h.onlineWorld, h.mReceiverID)]);
}

void showGameMultiplayerOnlineMessageSend::goBack()
{
    open(h.messageScreenReturn == writtenFrom::onlineMessages ? To::showGameMultiplayerOnlineMessagesLobby
                                                              : To::showGameMultiplayerOnlineGameLobby);
}

Task showGameMultiplayerOnlineMessageSend::sendMessage()
{
    send.disable();
    const int answer = co_await game.online.PostGameMultiplayerMessageSend(h.onlineWorld.worldID, h.mReceiverID,
                                                                           h.mMessage, h.mCountry);
    if (answer == 1)
        leaveFor(To::popMessageSent);
    else
        openRefusal(answer,
                    {{2, message::tooManyMessages}, {3, message::worldNotFound}, {4, message::notStoredByServer}});
}

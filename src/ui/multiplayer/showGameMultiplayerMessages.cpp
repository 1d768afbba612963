#include "ui/multiplayer/showGameMultiplayerMessages.h"

#include "rules/player.h"
#include "ui/multiplayer/ready_messages.h"

void showGameMultiplayerMessages::address(Vantor_Handler &h, int slot)
{
    h.getTblHotSeatPlayersData();
    h.mSenderID = getHumanPlayerNumber(h);
    h.mReceiverID = slot >= 1 ? h.countrySelect[slot] : 0;
    h.mMessage = h.mCountry = 0;
}

void showGameMultiplayerMessages::redraw(const Texts &texts)
{
    back = texts[Text::lobby];
    const bool isWriting = h.mReceiverID >= 1;
    send.show(isWriting);
    checkMessages = texts[Text::message_list];
    checkMessages.setPicture("icon_envelope");
    checkMessages.show(isWriting);
    if (isWriting)
        redrawMessage(texts, h.mReceiverID);
    else
        redrawInbox(texts);
}

void showGameMultiplayerMessages::redrawInbox(const Texts &texts)
{
    const int reader = getHumanPlayerNumber(h);
    std::vector<Row> received;
    for (const TblHotSeatMessages &message : h.db.getHotSeatMessagesData(reader))
        received.push_back(rowOf(message, texts));
    title = texts[Text::message_list] + ": " + Map::CountryText(reader);
    subtitle = received.empty() ? texts[Text::you_have_no_messages] : "";
    rows.setRows(std::move(received));
}

Row showGameMultiplayerMessages::rowOf(const TblHotSeatMessages &message, const Texts &texts)
{
    const int slot = slotOf(h, message.hotSenderCountryID);
    Row row{.title = readyMessages::say(message.hotMessage, message.hotCountry),
            .subject = Map::CountryText(message.hotSenderCountryID),
            .pictures = {leaderOf(message.hotSenderCountryID)}};
    if (slot >= 1 && h.playerStatus[slot] == 0)
        row.buttons = {{.text = texts[Text::reply],
                        .picture = "icon_envelope_send",
                        .press = [this, slot] { sendMessagePlayer(slot); },
                        .spoken = texts[Text::reply] + ": " + row.subject}};
    return row;
}

void showGameMultiplayerMessages::sendMessagePlayer(int slot)
{
    address(h, slot);
    Q_EMIT fastScrollUp();
    redrawNow();
}

void showGameMultiplayerMessages::post()
{
    h.addMultiplayerMessageData();
    leaveFor(To::popMessageSent);
}

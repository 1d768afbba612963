#include "ui/multiplayer/showGameMultiplayerOnlineMessagesLobby.h"

#include "online/match.h"
#include "ui/multiplayer/ready_messages.h"
#include "ui/multiplayer/showGameMultiplayerOnlineMessageSend.h"

showGameMultiplayerOnlineMessagesLobby::showGameMultiplayerOnlineMessagesLobby(Game &runningGame)
    : PagedList(runningGame, {.home = To::showGameMultiplayerOnlineGameLobby,
                              .wayHome = Text::lobby,
                              .title = Text::message_list,
                              .nothing = Text::you_have_no_messages,
                              .filters = {Text::all_messages, Text::messages_received, Text::messages_sent},
                              .filterMenu = To::menuSelectMultiplayerMessagesFilters,
                              .sound = "waitsound11.ogg"})
{
}

void showGameMultiplayerOnlineMessagesLobby::activated()
{
    h.messageScreenReturn = writtenFrom::onlineMessages;
    if (opener == To::popMessageSent)
        choose(filter()); // the new one comes first
    PagedList::activated();
}

std::vector<Row> showGameMultiplayerOnlineMessagesLobby::pageRows(const Texts &texts)
{
    std::vector<Row> rows;
    for (const TblMultiplayerMessages &message : h.saves.game().tblMultiplayerMessages)
        rows.push_back(rowOf(message, texts));
    return rows;
}

Row showGameMultiplayerOnlineMessagesLobby::rowOf(const TblMultiplayerMessages &message, const Texts &texts)
{
    const int slot = Multiplayer::slotOfPlayer(h.onlineWorld, message.mSenderID);
    Row row{.title = readyMessages::say(message.mMessage, message.mCountry),
            .subject = Map::CountryText(message.mCountrySelectSender) + " " + texts[Text::message_sent_to] + " " +
                       Map::CountryText(message.mCountrySelectReceiver),
            .pictures = {leaderOf(message.mCountrySelectSender), leaderOf(message.mCountrySelectReceiver)},
            .press = [this, slot] { showCard(h.onlineWorld.slots[slot]); }};
    if (slot >= 1 && message.mSenderID != h.uID)
        row.buttons = {{.text = texts[Text::reply],
                        .picture = "icon_envelope_send",
                        .press =
                            [this, slot] {
                                showGameMultiplayerOnlineMessageSend::address(h, slot);
                                open(To::showGameMultiplayerOnlineMessageSend);
                            },
                        .spoken = texts[Text::reply] + ": " + message.mNickname}};
    return row;
}

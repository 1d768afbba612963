#include "ui/multiplayer/showGameMultiplayerOnlineFriendsLobby.h"

#include "ui/multiplayer/menuSelectMultiplayerFriendsOptions.h"

showGameMultiplayerOnlineFriendsLobby::showGameMultiplayerOnlineFriendsLobby(Game &runningGame)
    : PeopleList(runningGame, {.home = To::showGameMultiplayerOnlineSettings,
                               .wayHome = Text::settings,
                               .title = Text::your_friends,
                               .nothing = Text::no_friends_in_list,
                               .filters = {Text::friends_and_requests, Text::friends, Text::pending_requests},
                               .filterMenu = To::menuSelectMultiplayerFriendsFilters,
                               .sound = "waitsound6.ogg"})
{
}

std::vector<Row> showGameMultiplayerOnlineFriendsLobby::pageRows(const Texts &texts)
{
    std::vector<Row> rows;
    for (const TblMultiplayerFriends &person : h.saves.game().tblMultiplayerFriends) {
        const bool isFriend = person.friendStatus == friendship::mutual;
        Row row = rowOf(profileOf(person), texts);
        row.subject = texts[isFriend ? Text::friends : Text::request_pending];
        row.buttons = {{.text = texts[Text::options],
                        .press =
                            [this, id = person.friendID] {
                                h.card.playerID = id;
                                open(To::menuSelectMultiplayerFriendsOptions);
                            },
                        .spoken = texts[Text::options] + ": " + person.friendNickname,
                        .role = person.friendStatus == friendship::received ? Role::Next : Role::Text}};
        rows.push_back(std::move(row));
    }
    return rows;
}

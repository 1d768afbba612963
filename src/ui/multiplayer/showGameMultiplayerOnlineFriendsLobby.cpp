#include "ui/multiplayer/showGameMultiplayerOnlineFriendsLobby.h"

#include "ui/multiplayer/menuSelectMultiplayerFriendsOptions.h"

showGameMultiplayerOnlineFriendsLobby::showGameMultiplayerOnlineFriendsLobby(Game &runningGame)
    : PeopleList(runningGame, {.home = To::showGameMultiplayerOnlineSettings,
                               .wayHome = Text::sandbox_1,
                               .title = Text::MULTIPL207,
                               .nothing = Text::MULTIPL212,
                               .filters = {Text::GAMEUPDATE1366, Text::GAMEUPDATE1365, Text::GAMEUPDATE1364},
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
        row.subject = texts[isFriend ? Text::GAMEUPDATE1349 : Text::GAMEUPDATE1348];
        row.buttons = {{.text = texts[Text::GAMEUPDATE1309],
                        .press =
                            [this, id = person.friendID] {
                                h.card.playerID = id;
                                open(To::menuSelectMultiplayerFriendsOptions);
                            },
                        .spoken = texts[Text::GAMEUPDATE1309] + ": " + person.friendNickname,
                        .role = person.friendStatus == friendship::received ? Role::Next : Role::Text}};
        rows.push_back(std::move(row));
    }
    return rows;
}

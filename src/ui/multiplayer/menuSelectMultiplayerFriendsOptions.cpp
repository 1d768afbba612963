#include "ui/multiplayer/menuSelectMultiplayerFriendsOptions.h"

#include "ui/multiplayer/paged_list.h"

#include <algorithm>

const TblMultiplayerFriends *menuSelectMultiplayerFriendsOptions::chosenFriend() const
{
    const auto &friends = h.saves.game().tblMultiplayerFriends;
    const auto found = std::ranges::find(friends, h.card.playerID, &TblMultiplayerFriends::friendID);
    return found == friends.end() ? nullptr : &*found;
}

void menuSelectMultiplayerFriendsOptions::redrawOptions(const Texts &texts)
{
    const TblMultiplayerFriends *person = chosenFriend();
    const int status = person ? person->friendStatus : 0;
    subtitle = "";
    title = person ? person->friendNickname : texts[Text::friends];
    back = texts[Text::friends];
    options.setRows(
        {{.title = texts[Text::accept_friend_request],
          .press = [this] { start(answerFriend(&Online::PostGameMultiplayerFriendApproved, 0)); },
          .titleRole = Role::Next,
          .visible = status == friendship::received},
         {.title = texts[status == friendship::sent ? Text::withdraw_friend_request : Text::remove_from_friends],
          .press = [this] { start(answerFriend(&Online::PostGameMultiplayerFriendRemove, 1)); },
          .titleRole = Role::Danger,
          .visible = status >= friendship::sent && status <= friendship::received}});
}

Task menuSelectMultiplayerFriendsOptions::answerFriend(Answer (Online::*request)(int), int leaving)
{
    subtitle = textOf(Text::please_wait);
    options.setRows({});
    const int answer = co_await (game.online.*request)(h.card.playerID);
    if (answer != 1) {
        openRefusal(answer);
        co_return;
    }
    game.screens.get<PagedList>(To::showGameMultiplayerOnlineFriendsLobby).reloadWithout(leaving);
    goBack();
}

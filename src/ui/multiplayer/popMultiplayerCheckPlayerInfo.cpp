#include "ui/multiplayer/popMultiplayerCheckPlayerInfo.h"

#include "localisation/language.h"
#include "online/titles.h"
#include "state/functions.h"

void popMultiplayerCheckPlayerInfo::activated()
{
    if (opener != To::popActionInformation && opener != To::popErrorShow)
        home = opener;
    sendFriendRequest.enable();
    PlaySound("z_view_player.ogg", true);
    Screen::activated();
}

static std::string friendship(int areFriends, const Texts &texts)
{
    constexpr Text names[] = {Text::none, Text::request_sent, Text::friends};
    return areFriends >= 0 && areFriends <= 2 ? texts[names[areFriends]] : "";
}

void popMultiplayerCheckPlayerInfo::redraw(const Texts &texts)
{
    const HistorySlot &player = h.card;
    Row home = figureRow(Text::home_country, Multiplayer::CountryTextOnline(player.playerFromCountry));
    home.visible = !home.cells[0].value.empty();

    title = texts[Text::player_profile] + ": " + player.nickname;
    icon = Multiplayer::CountryFlagImageOnline(player.playerFromCountry);
    back = texts[Text::back];
    help = texts[Text::information];
    popMessage.setRows(
        {figureRow(Text::player_id, std::to_string(player.playerID)), figureRow(Text::wins, player.playerWins),
         figureRow(Text::draws, player.playerDraws), figureRow(Text::matches_lost, player.playerLosts),
         figureRow(Text::rank, player.playerRank), figureRow(Text::skill, Multiplayer::getSkills(player.playerScore)),
         figureRow(Text::reputation, Multiplayer::getReputation(player.playerReputation) + " (" +
                                         getFormatedAmount(player.playerReputation) + ")"),
         figureRow(Text::time_in_the_lobby, player.playerInLobby >= 2
                                                ? getFormatedAmount(player.playerInLobby) + " " + texts[Text::hours]
                                                : texts[Text::up_to_1_hour]),
         figureRow(Text::language, getLanguageText(player.playerLanguage)), home,
         figureRow(Text::friends, player.playerNumFriends),
         figureRow(Text::friendship, friendship(player.playerAreFriends, texts))});
    sendFriendRequest = texts[Text::send_friend_request];
    sendFriendRequest.show(player.playerAreFriends == 0 && player.playerID >= 1 && player.playerID != h.uID);
}

Task popMultiplayerCheckPlayerInfo::sendFriendship()
{
    sendFriendRequest.disable();
    const int answer = co_await game.online.PostGameMultiplayerFriendsSendInvite(h.card.playerID);
    if (answer != 1) {
        openRefusal(answer);
        co_return;
    }
    // Every page that leads here has its own copy of the player.
    const auto mark = [this](auto &players) {
        for (auto &player : players)
            if (player.playerID == h.card.playerID)
                player.playerAreFriends = 1;
    };
    h.card.playerAreFriends = 1;
    mark(h.onlineWorld.slots.values);
    mark(h.saves.game().tblMultiplayerPlayersList);
    for (TblMultiplayerHistory &world : h.saves.game().tblMultiplayerHistory)
        mark(world.slots.values);
    redrawNow();
}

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
    updateScreenLanguage();
}

static std::string friendship(int areFriends, const Texts &texts)
{
    constexpr Text names[] = {Text::none, Text::MULTIPL204, Text::MULTIPL187};
    return areFriends >= 0 && areFriends <= 2 ? texts[names[areFriends]] : "";
}

void popMultiplayerCheckPlayerInfo::redraw(const Texts &texts)
{
    const HistorySlot &player = h.card;
    const auto fact = [&](Text name, const std::string &value) {
        return Row{.title = texts[name], .cells = {{"", value}}};
    };
    const auto figure = [&](Text name, int number) { return fact(name, getFormatedAmount(number)); };

    Row home = fact(Text::MULTIPL202, Multiplayer::CountryTextOnline(player.playerFromCountry));
    home.visible = !home.cells[0].value.empty();

    title = texts[Text::MULTIPL206] + ": " + player.nickname;
    icon = Multiplayer::CountryFlagImageOnline(player.playerFromCountry);
    back = texts[Text::BACK];
    help = texts[Text::information];
    popMessage.setRows({fact(Text::MULTIPL190, std::to_string(player.playerID)),
                        figure(Text::MULTIPL191, player.playerWins), figure(Text::GAMEUPDATE1273, player.playerDraws),
                        figure(Text::MULTIPL192, player.playerLosts), figure(Text::MULTIPL194, player.playerRank),
                        fact(Text::GAMEUPDATE1347, Multiplayer::getSkills(player.playerScore)),
                        fact(Text::GAMEUPDATE1332, Multiplayer::getReputation(player.playerReputation) + " (" +
                                                       getFormatedAmount(player.playerReputation) + ")"),
                        fact(Text::GAMEUPDATE1330, player.playerInLobby >= 2 ? getFormatedAmount(player.playerInLobby) +
                                                                                   " " + texts[Text::MULTIPL31]
                                                                             : texts[Text::MULTIPL30]),
                        fact(Text::leader_language, getLanguageText(player.playerLanguage)), home,
                        figure(Text::MULTIPL187, player.playerNumFriends),
                        fact(Text::GAMEUPDATE1331, friendship(player.playerAreFriends, texts))});
    sendFriendRequest = texts[Text::MULTIPL203];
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
    mark(h.world.slots.values);
    mark(h.saves.game().tblMultiplayerPlayersList);
    for (TblMultiplayerHistory &world : h.saves.game().tblMultiplayerHistory)
        mark(world.slots.values);
    redrawNow();
}

#include "ui/multiplayer/showGameMultiplayerOnlineSettings.h"

#include "platform/links.h"

void showGameMultiplayerOnlineSettings::activated()
{
    PlaySound("waitsound5.ogg", true);
    Screen::activated();
    start(reloadProfile());
}

Task showGameMultiplayerOnlineSettings::reloadProfile()
{
    co_await game.online.PostGameMultiplayerConnect();
    redrawNow();
}

void showGameMultiplayerOnlineSettings::redraw(const Texts &texts)
{
    title = texts[Text::online] + ": " + texts[Text::settings];
    back = texts[Text::online];
    const HistorySlot &player = h.profile;
    profile.setRows({figureRow(Text::player_id, std::to_string(h.uID)), figureRow(Text::nickname, player.nickname),
                     figureRow(Text::wins, player.playerWins), figureRow(Text::matches_lost, player.playerLosts),
                     figureRow(Text::draws, player.playerDraws), figureRow(Text::rank, player.playerRank),
                     figureRow(Text::friends, player.playerNumFriends)});

    const bool isLinked = game.saves.PlayerSettings().win == 1;
    options.setRows({way(texts[isLinked ? Text::linked_email : Text::link_profile_to_email], "icon_envelope",
                         To::menuConnectAccount),
                     way(texts[Text::nickname], "menu_people", To::popMultiplayerUpdateNickname),
                     way(texts[Text::friends], "relations_alliance", To::showGameMultiplayerOnlineFriendsLobby),
                     way(texts[Text::notifications], "icon_envelope_send", To::menuSelectMultiplayerNotifications),
                     {.title = texts[Text::tutorial],
                      .pictures = {{.picture = "icon_question"}},
                      .press = [this] { game.platform.openLink(linkTo(game.links, "tutorial")); },
                      .visible = !linkTo(game.links, "tutorial").empty()}});
}

Row showGameMultiplayerOnlineSettings::way(const std::string &name, const char *picture, To target)
{
    return {.title = name, .pictures = {{.picture = picture}}, .press = [this, target] { leaveFor(target); }};
}

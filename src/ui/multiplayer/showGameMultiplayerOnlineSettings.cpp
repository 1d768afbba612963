#include "ui/multiplayer/showGameMultiplayerOnlineSettings.h"

#include "platform/links.h"
#include "state/functions.h"

void showGameMultiplayerOnlineSettings::activated()
{
    Q_EMIT fastScrollUp();
    PlaySound("waitsound5.ogg", true);
    updateScreenLanguage();
}

void showGameMultiplayerOnlineSettings::redraw(const Texts &texts)
{
    title = texts[Text::GAMEUPDATE1272] + ": " + texts[Text::sandbox_1];
    back = texts[Text::GAMEUPDATE1272];
    const HistorySlot &player = h.profile;
    const auto figure = [&texts](Text name, const std::string &value) {
        return Row{.title = texts[name], .cells = {{"", value}}};
    };
    profile.setRows({figure(Text::MULTIPL190, std::to_string(h.uID)), figure(Text::MULTIPL193, player.nickname),
                     figure(Text::MULTIPL191, getFormatedAmount(player.playerWins)),
                     figure(Text::MULTIPL192, getFormatedAmount(player.playerLosts)),
                     figure(Text::GAMEUPDATE1273, getFormatedAmount(player.playerDraws)),
                     figure(Text::MULTIPL194, getFormatedAmount(player.playerRank)),
                     figure(Text::MULTIPL187, getFormatedAmount(player.playerNumFriends))});

    const bool isLinked = game.saves.PlayerSettings().win == 1;
    options.setRows(
        {way(texts[isLinked ? Text::accountdata5 : Text::accountdata2], "icon_envelope", To::menuConnectAccount),
         way(texts[Text::MULTIPL193], "menu_people", To::popMultiplayerUpdateNickname),
         way(texts[Text::MULTIPL187], "relations_alliance", To::showGameMultiplayerOnlineFriendsLobby),
         way(texts[Text::MULTIPL175], "icon_envelope_send", To::menuSelectMultiplayerNotifications),
         {.title = texts[Text::tutorial],
          .pictures = {{.picture = "icon_question"}},
          .press = [this] { game.platform.openLink(linkTo(game.links, "tutorial")); },
          .visible = !linkTo(game.links, "tutorial").empty()}});
}

Row showGameMultiplayerOnlineSettings::way(const std::string &name, const char *picture, To target)
{
    return {.title = name, .pictures = {{.picture = picture}}, .press = [this, target] { leaveFor(target); }};
}

#include "ui/multiplayer/showGameMultiplayerOnlinePlayersLobby.h"

#include "localisation/language.h"
#include "state/functions.h"

showGameMultiplayerOnlinePlayersLobby::showGameMultiplayerOnlinePlayersLobby(Game &runningGame)
    : PeopleList(runningGame, {.home = To::showGameStartMultiPlayerOnlineScreen,
                               .wayHome = Text::online,
                               .title = Text::players,
                               .nothing = Text::none,
                               .filters = {Text::ranking, Text::reputation, Text::player_is_active},
                               .filterMenu = To::menuSelectMultiplayerPlayersFilters,
                               .total = Text::players,
                               .sound = "waitsound17.ogg"})
{
}

std::vector<Row> showGameMultiplayerOnlinePlayersLobby::pageRows(const Texts &texts)
{
    std::vector<Row> rows;
    for (const TblMultiplayerPlayersList &player : h.saves.game().tblMultiplayerPlayersList) {
        const HistorySlot profile = profileOf(player);
        Row row = rowOf(profile, texts);
        row.marked = profile.playerID == h.uID;
        row.detail += " · " + getLanguageText(profile.playerLanguage) + " · " + texts[Text::friends] + ": " +
                      getFormatedAmount(profile.playerNumFriends);
        if (profile.playerAreFriends >= 1)
            row.detail += " · " + texts[profile.playerAreFriends == 1 ? Text::request_pending : Text::friends];
        row.buttons = {{.text = texts[Text::player_profile],
                        .press = [this, profile] { showCard(profile); },
                        .spoken = texts[Text::player_profile] + ": " + profile.nickname}};
        rows.push_back(std::move(row));
    }
    return rows;
}

#include "ui/multiplayer/showGameMultiplayerOnlinePlayersLobby.h"

#include "localisation/language.h"
#include "state/functions.h"

showGameMultiplayerOnlinePlayersLobby::showGameMultiplayerOnlinePlayersLobby(Game &runningGame)
    : PeopleList(runningGame, {.home = To::showGameStartMultiPlayerOnlineScreen,
                               .wayHome = Text::GAMEUPDATE1272,
                               .title = Text::MULTIPL85,
                               .nothing = Text::none,
                               .filters = {Text::GAMEUPDATE1399, Text::GAMEUPDATE1332, Text::player_is_active},
                               .filterMenu = To::menuSelectMultiplayerPlayersFilters,
                               .total = Text::MULTIPL214,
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
        row.detail += " · " + getLanguageText(profile.playerLanguage) + " · " + texts[Text::MULTIPL187] + ": " +
                      getFormatedAmount(profile.playerNumFriends);
        if (profile.playerAreFriends >= 1)
            row.detail += " · " + texts[profile.playerAreFriends == 1 ? Text::GAMEUPDATE1348 : Text::GAMEUPDATE1349];
        row.buttons = {{.text = texts[Text::MULTIPL206],
                        .press = [this, profile] { showCard(profile); },
                        .spoken = texts[Text::MULTIPL206] + ": " + profile.nickname}};
        rows.push_back(std::move(row));
    }
    return rows;
}

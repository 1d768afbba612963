#include "ui/multiplayer/filter_menu.h"
#include "ui/multiplayer/match_exit.h"
#include "ui/multiplayer/menuConnectAccount.h"
#include "ui/multiplayer/menuSelectMultiplayerFriendsOptions.h"
#include "ui/multiplayer/menuSelectMultiplayerNotifications.h"
#include "ui/multiplayer/menuSelectTranslatedMessage.h"
#include "ui/multiplayer/popConnectUser.h"
#include "ui/multiplayer/popMessageSent.h"
#include "ui/multiplayer/popMultiplayerCheckPlayerInfo.h"
#include "ui/multiplayer/popMultiplayerContactAllow.h"
#include "ui/multiplayer/popMultiplayerJoinWorldWithPassword.h"
#include "ui/multiplayer/popMultiplayerSetWorldPassword.h"
#include "ui/multiplayer/popMultiplayerUpdateNickname.h"
#include "ui/multiplayer/popUpdateGame.h"
#include "ui/multiplayer/showGameMultiplayerCountriesSelect.h"
#include "ui/multiplayer/showGameMultiplayerLobby.h"
#include "ui/multiplayer/showGameMultiplayerMessages.h"
#include "ui/multiplayer/showGameMultiplayerOnlineCountriesSelect.h"
#include "ui/multiplayer/showGameMultiplayerOnlineCreateWorld.h"
#include "ui/multiplayer/showGameMultiplayerOnlineEndLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineFriendsLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineGameLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineHistoryLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineMessageSend.h"
#include "ui/multiplayer/showGameMultiplayerOnlineMessagesLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlinePlayersLobby.h"
#include "ui/multiplayer/showGameMultiplayerOnlineSettings.h"
#include "ui/multiplayer/showGameMultiplayerOnlineWorldsLobby.h"
#include "ui/multiplayer/showGameStartMultiPlayerOnlineScreen.h"
#include "ui/multiplayer/world_exit.h"
#include "ui/multiplayer/world_rule_menu.h"
#include "ui/multiplayer/world_search.h"

void addMultiplayerScreens(Screens &screens)
{
    addMatchExits(screens);
    addWorldExits(screens);
    addWorldRuleMenus(screens);
    addWorldSearch(screens);
    screens.add<menuConnectAccount>();
    screens.add<FilterMenu>(To::menuSelectMultiplayerFriendsFilters, To::showGameMultiplayerOnlineFriendsLobby);
    screens.add<menuSelectMultiplayerFriendsOptions>();
    screens.add<FilterMenu>(To::menuSelectMultiplayerMessagesFilters, To::showGameMultiplayerOnlineMessagesLobby);
    screens.add<menuSelectMultiplayerNotifications>();
    screens.add<FilterMenu>(To::menuSelectMultiplayerPlayersFilters, To::showGameMultiplayerOnlinePlayersLobby);
    screens.add<menuSelectTranslatedMessage>();
    screens.add<popConnectUser>();
    screens.add<popMessageSent>();
    screens.add<popMultiplayerCheckPlayerInfo>();
    screens.add<popMultiplayerContactAllow>();
    screens.add<popMultiplayerJoinWorldWithPassword>();
    screens.add<popMultiplayerSetWorldPassword>();
    screens.add<popMultiplayerUpdateNickname>();
    screens.add<popUpdateGame>();
    screens.add<showGameMultiplayerCountriesSelect>();
    screens.add<showGameMultiplayerLobby>();
    screens.add<showGameMultiplayerMessages>();
    screens.add<showGameMultiplayerOnlineCountriesSelect>();
    screens.add<showGameMultiplayerOnlineCreateWorld>();
    screens.add<showGameMultiplayerOnlineEndLobby>();
    screens.add<showGameMultiplayerOnlineFriendsLobby>();
    screens.add<showGameMultiplayerOnlineGameLobby>();
    screens.add<showGameMultiplayerOnlineHistoryLobby>();
    screens.add<showGameMultiplayerOnlineMessageSend>();
    screens.add<showGameMultiplayerOnlineMessagesLobby>();
    screens.add<showGameMultiplayerOnlinePlayersLobby>();
    screens.add<showGameMultiplayerOnlineSettings>();
    screens.add<showGameMultiplayerOnlineWorldsLobby>();
    screens.add<showGameStartMultiPlayerOnlineScreen>();
}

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
    screens.add<menuConnectAccount>(To::menuConnectAccount);
    screens.add<FilterMenu>(To::menuSelectMultiplayerFriendsFilters, To::showGameMultiplayerOnlineFriendsLobby);
    screens.add<menuSelectMultiplayerFriendsOptions>(To::menuSelectMultiplayerFriendsOptions);
    screens.add<FilterMenu>(To::menuSelectMultiplayerMessagesFilters, To::showGameMultiplayerOnlineMessagesLobby);
    screens.add<menuSelectMultiplayerNotifications>(To::menuSelectMultiplayerNotifications);
    screens.add<FilterMenu>(To::menuSelectMultiplayerPlayersFilters, To::showGameMultiplayerOnlinePlayersLobby);
    screens.add<menuSelectTranslatedMessage>(To::menuSelectTranslatedMessage);
    screens.add<popConnectUser>(To::popConnectUser);
    screens.add<popMessageSent>(To::popMessageSent);
    screens.add<popMultiplayerCheckPlayerInfo>(To::popMultiplayerCheckPlayerInfo);
    screens.add<popMultiplayerContactAllow>(To::popMultiplayerContactAllow);
    screens.add<popMultiplayerJoinWorldWithPassword>(To::popMultiplayerJoinWorldWithPassword);
    screens.add<popMultiplayerSetWorldPassword>(To::popMultiplayerSetWorldPassword);
    screens.add<popMultiplayerUpdateNickname>(To::popMultiplayerUpdateNickname);
    screens.add<popUpdateGame>(To::popUpdateGame);
    screens.add<showGameMultiplayerCountriesSelect>(To::showGameMultiplayerCountriesSelect);
    screens.add<showGameMultiplayerLobby>(To::showGameMultiplayerLobby);
    screens.add<showGameMultiplayerMessages>(To::showGameMultiplayerMessages);
    screens.add<showGameMultiplayerOnlineCountriesSelect>(To::showGameMultiplayerOnlineCountriesSelect);
    screens.add<showGameMultiplayerOnlineCreateWorld>(To::showGameMultiplayerOnlineCreateWorld);
    screens.add<showGameMultiplayerOnlineEndLobby>(To::showGameMultiplayerOnlineEndLobby);
    screens.add<showGameMultiplayerOnlineFriendsLobby>(To::showGameMultiplayerOnlineFriendsLobby);
    screens.add<showGameMultiplayerOnlineGameLobby>(To::showGameMultiplayerOnlineGameLobby);
    screens.add<showGameMultiplayerOnlineHistoryLobby>(To::showGameMultiplayerOnlineHistoryLobby);
    screens.add<showGameMultiplayerOnlineMessageSend>(To::showGameMultiplayerOnlineMessageSend);
    screens.add<showGameMultiplayerOnlineMessagesLobby>(To::showGameMultiplayerOnlineMessagesLobby);
    screens.add<showGameMultiplayerOnlinePlayersLobby>(To::showGameMultiplayerOnlinePlayersLobby);
    screens.add<showGameMultiplayerOnlineSettings>(To::showGameMultiplayerOnlineSettings);
    screens.add<showGameMultiplayerOnlineWorldsLobby>(To::showGameMultiplayerOnlineWorldsLobby);
    screens.add<showGameStartMultiPlayerOnlineScreen>(To::showGameStartMultiPlayerOnlineScreen);
}

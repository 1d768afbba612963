#include "ui/multiplayer/menuSelectTranslatedMessage.h"
#include "ui/multiplayer/popMessageSent.h"
#include "ui/multiplayer/popMultiplayerCheckPlayerInfo.h"
#include "ui/multiplayer/popMultiplayerJoinWorldWithPassword.h"
#include "ui/multiplayer/popMultiplayerSetWorldPassword.h"
#include "ui/multiplayer/popUpdateGame.h"
#include "ui/multiplayer/showGameMultiplayerCountriesSelect.h"
#include "ui/multiplayer/showGameMultiplayerLobby.h"
#include "ui/multiplayer/showGameMultiplayerMessages.h"
#include "ui/multiplayer/showGameMultiplayerOnlineCountriesSelect.h"
#include "ui/multiplayer/showGameMultiplayerOnlineCreateWorld.h"
#include "ui/multiplayer/showGameMultiplayerOnlineWorldsLobby.h"
#include "ui/multiplayer/showGameStartMultiPlayerOnlineScreen.h"
#include "ui/multiplayer/world_exit.h"
#include "ui/multiplayer/world_rule_menu.h"
#include "ui/multiplayer/world_search.h"

void addMultiplayerScreens(Screens &screens)
{
    addWorldExits(screens);
    addWorldRuleMenus(screens);
    addWorldSearch(screens);
    screens.add<menuSelectTranslatedMessage>(To::menuSelectTranslatedMessage);
    screens.add<popMessageSent>(To::popMessageSent);
    screens.add<popMultiplayerCheckPlayerInfo>(To::popMultiplayerCheckPlayerInfo);
    screens.add<popMultiplayerJoinWorldWithPassword>(To::popMultiplayerJoinWorldWithPassword);
    screens.add<popMultiplayerSetWorldPassword>(To::popMultiplayerSetWorldPassword);
    screens.add<popUpdateGame>(To::popUpdateGame);
    screens.add<showGameMultiplayerCountriesSelect>(To::showGameMultiplayerCountriesSelect);
    screens.add<showGameMultiplayerLobby>(To::showGameMultiplayerLobby);
    screens.add<showGameMultiplayerMessages>(To::showGameMultiplayerMessages);
    screens.add<showGameMultiplayerOnlineCountriesSelect>(To::showGameMultiplayerOnlineCountriesSelect);
    screens.add<showGameMultiplayerOnlineCreateWorld>(To::showGameMultiplayerOnlineCreateWorld);
    screens.add<showGameMultiplayerOnlineWorldsLobby>(To::showGameMultiplayerOnlineWorldsLobby);
    screens.add<showGameStartMultiPlayerOnlineScreen>(To::showGameStartMultiPlayerOnlineScreen);
}

#pragma once

#include <cstddef>

// Every screen, menu and pop-up of the game, named after its class, by folder of src/ui.
// clang-format off
#define HUB_SCREENS(S)                                                                                                 \
    S(menuSelectCountry) S(menuSelectMain) S(popActionInformation) S(popEnterGameMessage) S(popErrorShow)              \
    S(showGameEconomy) S(showGameEnd) S(showGameLoading) S(showGameMainScreen) S(showGamePassTurn)
#define START_SCREENS(S)                                                                                               \
    S(menuKeyboard) S(menuSelectLanguage) S(popAlreadyOpen) S(popClearGameCache) S(popExitGame) S(popFixGameData)      \
    S(popLoadGame) S(popMultiplayerContinue) S(popSaveGame) S(popSinglePlayerContinue) S(showAchievementsScreen)       \
    S(showGameCreditScreen) S(showGameHighScore) S(showGameSettings) S(showGameStartMultiPlayerScreenNew)              \
    S(showGameStartScreen) S(showGameStartSinglePlayerScreen)
#define SETUP_SCREENS(S)                                                                                               \
    S(menuSelectAIAggressiveness) S(menuSelectBudgetDefense) S(menuSelectBudgetDiplomacy) S(menuSelectBudgetEconomy)   \
    S(menuSelectBudgetSpy) S(menuSelectBudgetTechnology) S(menuSelectDifficulty) S(menuSelectHumanSelection)           \
    S(menuSelectMode) S(menuSelectRemoveUnitedNations) S(menuSelectRemoveWMD) S(menuSelectScenario)                    \
    S(menuSelectUnlimitedMoney) S(showGameStartNewLoading) S(showGameStartNewMultiplayer)                              \
    S(showGameStartNewSinglePlayer) S(showGameWorldStatistics)
#define NEWS_SCREENS(S)                                                                                                \
    S(menuSelectNews) S(showGameNewsEconomy) S(showGameNewsGeneral) S(showGameNewsRelations) S(showGameNewsReward)     \
    S(showGameNewsSpy) S(showGameNewsSpyResults) S(showGameNewsWar) S(showGameNewsWarResults)
#define DIPLOMACY_SCREENS(S)                                                                                           \
    S(menuSelectDiplomacyAction) S(menuSelectDiplomacyMain) S(menuSelectDiplomacyNews) S(menuSelectImproveRelations)   \
    S(menuSelectPoWAction) S(menuSelectUNAction) S(menuUnitedNationsBribeCiv) S(menuUnitedNationsBribePool)            \
    S(popMilitaryAssistance) S(showGameDiplomacy) S(showGameDiplomacyResults) S(showGamePoW) S(showGameUnitedNations)  \
    S(showGameUnitedNationsList) S(showGameUnitedNationsResolutionView) S(showGameUnitedNationsVotes)
#define WAR_SCREENS(S)                                                                                                 \
    S(menuSelectQuantityBallistic) S(menuSelectSpyMission) S(menuSelectWarAction) S(showGameRanksAndPower)             \
    S(showGameSpyCenter) S(showGameWarRoom) S(showGameWarRoomBorders) S(showGameWarRoomBordersUAV)                     \
    S(showGameWarRoomGenerals)
#define MARKET_SCREENS(S)                                                                                              \
    S(menuBuyWeaponsFromSupplier) S(menuTechnologyQuantityBuy) S(showGameBuyWeapons) S(showGameBuyWeaponsMarket)       \
    S(showGameBuyWeaponsSupplier) S(showGameTechnologyScreen) S(showGameWorldMissions)
#define SCENARIO_SCREENS(S)                                                                                            \
    S(menuSelectAllianceType) S(menuSelectAlliancesNumber) S(menuSelectCustomScenarioLoad)                             \
    S(menuSelectCustomScenarioRelationsNumber) S(menuSelectCustomScenarioRelationsType)                                \
    S(menuSelectCustomScenarioSave) S(popSetAllianceName) S(popSetCustomScenarioName) S(showGameAllianceMain)          \
    S(showGameAllianceSelectFlags) S(showGameCustomScenarioMain) S(showGameCustomScenarioRelationsMain)
#define MULTIPLAYER_SCREENS(S)                                                                                         \
    S(menuConnectAccount) S(menuSelectMultiplayerFriendsFilters) S(menuSelectMultiplayerFriendsOptions)                \
    S(menuSelectMultiplayerMessagesFilters) S(menuSelectMultiplayerNotifications)                                      \
    S(menuSelectMultiplayerPlayersFilters) S(menuSelectMultiplayerSearchWorldsOptions)                                 \
    S(menuSelectMultiplayerTurnTime) S(menuSelectMultiplayerWinConditions) S(menuSelectTranslatedMessage)              \
    S(popConnectUser) S(popMessageSent) S(popMultiplayerCallDraw) S(popMultiplayerCheckPlayerInfo)                     \
    S(popMultiplayerContactAllow) S(popMultiplayerDeleteWorld) S(popMultiplayerJoinWorldWithPassword)                  \
    S(popMultiplayerLeaveWorld) S(popMultiplayerSearchByWorldID) S(popMultiplayerSearchWorldByPlayerID)                \
    S(popMultiplayerSetWorldPassword) S(popMultiplayerSurrender) S(popMultiplayerUpdateNickname) S(popUpdateGame)      \
    S(showGameMultiplayerCountriesSelect) S(showGameMultiplayerLobby) S(showGameMultiplayerMessages)                   \
    S(showGameMultiplayerOnlineCountriesSelect) S(showGameMultiplayerOnlineCreateWorld)                                \
    S(showGameMultiplayerOnlineEndLobby) S(showGameMultiplayerOnlineFriendsLobby)                                      \
    S(showGameMultiplayerOnlineGameLobby) S(showGameMultiplayerOnlineHistoryLobby)                                     \
    S(showGameMultiplayerOnlineMessageSend) S(showGameMultiplayerOnlineMessagesLobby)                                  \
    S(showGameMultiplayerOnlinePlayersLobby) S(showGameMultiplayerOnlineSettings)                                      \
    S(showGameMultiplayerOnlineWorldsLobby) S(showGameStartMultiPlayerOnlineScreen)
#define ALL_SCREENS(S)                                                                                                 \
    HUB_SCREENS(S) START_SCREENS(S) SETUP_SCREENS(S) NEWS_SCREENS(S) DIPLOMACY_SCREENS(S)                              \
    WAR_SCREENS(S) MARKET_SCREENS(S) SCENARIO_SCREENS(S) MULTIPLAYER_SCREENS(S)
// clang-format on

/// A screen to go to: open(To::showGameMainScreen).
enum class To {
#define NAME(screen) screen,
    ALL_SCREENS(NAME)
#undef NAME
};

inline constexpr const char *screenNames[] = {
#define NAME(screen) #screen,
    ALL_SCREENS(NAME)
#undef NAME
};
inline constexpr std::size_t numberOfScreens = sizeof screenNames / sizeof *screenNames;
constexpr const char *nameOf(To screen) { return screenNames[static_cast<std::size_t>(screen)]; }

/// The screen that a class is: screenOf<showGameMainScreen>().
template <class Type> constexpr To screenOf();
#define NAME(screen)                                                                                                   \
    template <> constexpr To screenOf<class screen>() { return To::screen; }
ALL_SCREENS(NAME)
#undef NAME

/// The pages of start, setup, scenarios and multiplayer lie outside a running game, or come before another player's
/// turn: the map is no place to go from there.
constexpr bool isOutsideGame(To screen)
{
    switch (screen) {
#define CASE(name) case To::name:
        START_SCREENS(CASE)
        SETUP_SCREENS(CASE)
        SCENARIO_SCREENS(CASE)
        MULTIPLAYER_SCREENS(CASE)
#undef CASE
        return true;
    default: return false;
    }
}

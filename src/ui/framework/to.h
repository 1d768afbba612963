#pragma once

#include <cstddef>

// Every screen, menu and pop-up of the game, named after its class.
// clang-format off
#define ALL_SCREENS(S)                                                                                       \
    S(menuBuyWeaponsFromSupplier) S(menuConnectAccount) S(menuKeyboard) S(menuSelectAIAggressiveness)       \
    S(menuSelectAllianceType) S(menuSelectAlliancesNumber) S(menuSelectBudgetDefense)                       \
    S(menuSelectBudgetDiplomacy) S(menuSelectBudgetEconomy) S(menuSelectBudgetSpy)                          \
    S(menuSelectBudgetTechnology) S(menuSelectCountry) S(menuSelectCustomScenarioLoad)                      \
    S(menuSelectCustomScenarioRelationsNumber) S(menuSelectCustomScenarioRelationsType)                     \
    S(menuSelectCustomScenarioSave) S(menuSelectDifficulty) S(menuSelectDiplomacyAction)                    \
    S(menuSelectDiplomacyMain) S(menuSelectDiplomacyNews) S(menuSelectHumanSelection)                       \
    S(menuSelectImproveRelations) S(menuSelectLanguage) S(menuSelectMain) S(menuSelectMode)                 \
    S(menuSelectMultiplayerFriendsFilters) S(menuSelectMultiplayerFriendsOptions)                           \
    S(menuSelectMultiplayerMessagesFilters) S(menuSelectMultiplayerNotifications)                           \
    S(menuSelectMultiplayerPlayersFilters) S(menuSelectMultiplayerSearchWorldsOptions)                      \
    S(menuSelectMultiplayerTurnTime) S(menuSelectMultiplayerWinConditions) S(menuSelectNews)                \
    S(menuSelectPoWAction) S(menuSelectQuantityBallistic) S(menuSelectRegionScreen)                         \
    S(menuSelectRemoveUnitedNations) S(menuSelectRemoveWMD) S(menuSelectScenario) S(menuSelectSpyMission)   \
    S(menuSelectTranslatedMessage) S(menuSelectUNAction) S(menuSelectUnlimitedMoney) S(menuSelectWarAction) \
    S(menuTechnologyQuantityBuy) S(menuUnitedNationsBribeCiv) S(menuUnitedNationsBribePool)                 \
    S(popActionInformation) S(popClearGameCache) S(popConnectUser) S(popEnterGameMessage) S(popErrorShow)   \
    S(popExitGame) S(popFixGameData) S(popLoadGame) S(popMessageSent) S(popMilitaryAssistance)              \
    S(popMultiplayerCallDraw) S(popMultiplayerCheckPlayerInfo) S(popMultiplayerContactAllow)                \
    S(popMultiplayerContinue) S(popMultiplayerDeleteWorld) S(popMultiplayerJoinWorldWithPassword)           \
    S(popMultiplayerLeaveWorld) S(popMultiplayerSearchByWorldID) S(popMultiplayerSearchWorldByPlayerID)     \
    S(popMultiplayerSetWorldPassword) S(popMultiplayerSurrender) S(popMultiplayerUpdateNickname)            \
    S(popSaveGame) S(popSetAllianceName) S(popSetCustomScenarioName) S(popSinglePlayerContinue)             \
    S(popUpdateGame) S(showAchievementsScreen) S(showGameAllianceMain) S(showGameAllianceSelectFlags)       \
    S(showGameBuyWeapons) S(showGameBuyWeaponsMarket) S(showGameBuyWeaponsSupplier) S(showGameCreditScreen) \
    S(showGameCustomScenarioMain) S(showGameCustomScenarioRelationsMain) S(showGameDiplomacy)               \
    S(showGameDiplomacyResults) S(showGameEconomy) S(showGameEnd) S(showGameHighScore) S(showGameLoading)   \
    S(showGameMainScreen) S(showGameMultiplayerCountriesSelect) S(showGameMultiplayerLobby)                 \
    S(showGameMultiplayerMessages) S(showGameMultiplayerOnlineCountriesSelect)                              \
    S(showGameMultiplayerOnlineCreateWorld) S(showGameMultiplayerOnlineEndLobby)                            \
    S(showGameMultiplayerOnlineFriendsLobby) S(showGameMultiplayerOnlineGameLobby)                          \
    S(showGameMultiplayerOnlineHistoryLobby) S(showGameMultiplayerOnlineMessageSend)                        \
    S(showGameMultiplayerOnlineMessagesLobby) S(showGameMultiplayerOnlinePlayersLobby)                      \
    S(showGameMultiplayerOnlineSettings) S(showGameMultiplayerOnlineWorldsLobby) S(showGameNewsEconomy)     \
    S(showGameNewsGeneral) S(showGameNewsRelations) S(showGameNewsReward) S(showGameNewsSpy)                \
    S(showGameNewsSpyResults) S(showGameNewsWar) S(showGameNewsWarResults) S(showGamePassTurn)              \
    S(showGamePoW) S(showGameRanksAndPower) S(showGameSettings) S(showGameSpyCenter)                        \
    S(showGameStartMultiPlayerOnlineScreen) S(showGameStartMultiPlayerScreenNew) S(showGameStartNewLoading) \
    S(showGameStartNewMultiplayer) S(showGameStartNewSinglePlayer) S(showGameStartScreen)                   \
    S(showGameStartSinglePlayerScreen) S(showGameTechnologyScreen) S(showGameUnitedNations)                 \
    S(showGameUnitedNationsList) S(showGameUnitedNationsResolutionView) S(showGameUnitedNationsVotes)       \
    S(showGameWarRoom) S(showGameWarRoomBorders) S(showGameWarRoomBordersUAV) S(showGameWarRoomGenerals)    \
    S(showGameWorldMissions) S(showGameWorldStatistics)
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

#pragma once

#include "state/row.h"

// The tables of the save file. A row's columns are listed once; the struct, its stored form and its defaults follow
// from the list. A new column goes to the end of its list: rows are made with their values in this order.
// clang-format off

#define HISTORY_SLOT_COLUMNS(C)                                                                         \
    C(int, playerID) C(int, countrySelect) C(int, playerWins) C(int, playerLosts) C(int, playerDraws)   \
    C(int, playerScore) C(int, playerRank) C(int, playerInLobby) C(std::string, nickname)               \
    C(int, playerContactAllow) C(std::string, playerContactOption) C(int, playerNumFriends)             \
    C(int, playerAreFriends) C(int, playerLanguage) C(int, playerFromCountry) C(int, playerReputation)
/// A player of a finished world.
TABLE_ROW(HistorySlot, HISTORY_SLOT_COLUMNS)

#define HOT_SEAT_SLOT_COLUMNS(C)                                    \
    C(int, playerCountry) C(int, playerStatus) C(int, playerScore)
/// A player on this device and the country chosen.
TABLE_ROW(HotSeatSlot, HOT_SEAT_SLOT_COLUMNS)

#define SCENARIO_SLOT_COLUMNS(C)                                          \
    C(int, CustomScenarioSaveSet) C(std::string, CustomScenarioSaveName)  \
    C(std::string, CustomScenarioSaveData)
/// A place for a scenario: taken or not, its name, its 312 values joined by commas.
TABLE_ROW(ScenarioSlot, SCENARIO_SLOT_COLUMNS)

#define COUNTRY_COLUMNS(C)                                                                                \
    C(int, PositionAndStatus) C(int, PlayerID) C(int, Difficulty) C(int, Land) C(Cells<i64>, PlayerData)  \
    C(int, Rank) C(int, Score) C(int, Mode) C(int, IsPlayer)
/// A country; its state cells are named in state/country.h. Row 0 is a placeholder.
TABLE_ROW(TblCountry, COUNTRY_COLUMNS)

#define HOT_SEAT_PLAYERS_COLUMNS(C)                                                     \
    C(int, hotSeatID) C(int, playersPlaying) C(int, playerTurn) C(int, gameTurnNumber)  \
    C(int, gameTurnTime) C(i64, gamePlayTime) C(Numbered<HotSeatSlot>, slots)
/// The players on one device; one row, key 1. playerStatus: 0 playing, otherwise out.
TABLE_ROW(TblHotSeatPlayers, HOT_SEAT_PLAYERS_COLUMNS)

#define HOT_SEAT_MESSAGES_COLUMNS(C)                                                                 \
    C(int, hotMessageID) C(int, hotSenderCountryID) C(int, hotReceiverCountryID) C(int, hotMessage)  \
    C(int, hotCountry) C(int, hotMessageStatus)
/// A ready-made message between players on one device.
TABLE_ROW(TblHotSeatMessages, HOT_SEAT_MESSAGES_COLUMNS)

#define RELATIONS_COLUMNS(C)                                 \
    C(int, RPlayerID) C(CountryCells, RelationsCountryData)
/// A country's relation toward every country: 1 war, 2 cease-fire, 3 to 8 the levels between (7 neutral), 9 peace, 10
/// alliance, 100 itself, 1000 + owner when held, 10001 to 10005 when lost in another way.
TABLE_ROW(TblRelations, RELATIONS_COLUMNS)

#define BLOCKADE_COLUMNS(C)                          \
    C(int, BPlayerID) C(CountryCells, BlockadeData)
/// Which countries are under a naval blockade; one row, key 1.
TABLE_ROW(TblBlockade, BLOCKADE_COLUMNS)

#define BORDERS_COLUMNS(C)                  \
    C(int, CID) C(BorderCells, BorderData)
/// Six values for each other country: shared border (1), then troops, tanks, artillery, APCs and robots at it.
TABLE_ROW(TblBorders, BORDERS_COLUMNS)

#define RELATIONS_OP_COLUMNS(C)                            \
    C(int, ROPPlayerID) C(CountryCells, RelationsCIDData)
/// For how many more months forces are lent to each country.
TABLE_ROW(TblRelationsOP, RELATIONS_OP_COLUMNS)

#define SPY_OP_COLUMNS(C)                            \
    C(int, SOPPlayerID) C(CountryCells, SpyCIDData)
/// Espionage missions sent this month.
TABLE_ROW(TblSpyOP, SPY_OP_COLUMNS)

#define WAR_OP_COLUMNS(C)                            \
    C(int, WOPPlayerID) C(CountryCells, WarCIDData)
/// War operations sent this month.
TABLE_ROW(TblWarOP, WAR_OP_COLUMNS)

#define ECONOMY_NEWS_COLUMNS(C)                                                                             \
    C(int, EconomyNewsID) C(int, EconomyPlayerID) C(int, EconomyType) C(int, EconomyUnitType)               \
    C(int, EconomyTotalPrice) C(int, EconomyUnitsBought) C(int, EconomySupplier) C(int, EconomyTurnNumber)
/// EconomyType: 1 civil research, 2 arms, 3 military research.
TABLE_ROW(TblEconomyNews, ECONOMY_NEWS_COLUMNS)

#define RELATIONS_NEWS_COLUMNS(C)                                                             \
    C(int, RelationsID) C(int, PrimaryRPlayerID) C(int, TargetRPlayerID) C(int, RelationsOP)  \
    C(int, RelationsBeforeOP) C(Cells<int>, RelationsData) C(int, RelationsTurnNumber)
/// RelationsData of military assistance (34): the sender, then what was sent: APCs, tanks, artillery, anti-air,
/// helicopters, jets, ships, submarines. Of deals in prisoners (41 to 43): how many, the answer, two more amounts. Of any
/// other action: the levels that a gift gained, the answer, whether a threat worked, and money.
TABLE_ROW(TblRelationsNews, RELATIONS_NEWS_COLUMNS)

#define SPY_NEWS_COLUMNS(C)                                                                         \
    C(int, SpyID) C(int, PrimarySPlayerID) C(int, TargetSPlayerID) C(int, SpyOP) C(int, SpyOPData)  \
    C(std::string, SpyArray) C(int, SpyTurnNumber)
/// SpyArray holds numbers joined by commas; which ones depends on the result SpyOPData: spyReportFrom
/// reads them.
TABLE_ROW(TblSpyNews, SPY_NEWS_COLUMNS)

#define WAR_NEWS_COLUMNS(C)                                                                        \
    C(int, WarID) C(int, PrimaryWPlayerID) C(int, TargetWPlayerID) C(int, WarType) C(int, WarWin)  \
    C(int, WarStatus) C(Cells<i64>, WarBattleData) C(int, WarTurnNumber)
/// What WarBattleData holds depends on its length; see state/war_report.h.
TABLE_ROW(TblWarNews, WAR_NEWS_COLUMNS)

#define POWER_COLUMNS(C)                                                                   \
    C(int, PPlayerID) C(int, PLand) C(i64, PCivilians) C(i64, PRebels) C(int, PConquered)
/// What a country held at the end of the last month.
TABLE_ROW(TblPower, POWER_COLUMNS)

#define SANDBOX_COLUMNS(C)                    \
    C(int, sandID) C(Cells<int>, sandData)
/// The game's own settings custom1 to custom15; one row, key 1.
TABLE_ROW(TblSandbox, SANDBOX_COLUMNS)

#define SEA_INVADE_COLUMNS(C)                      \
    C(int, IPlayerID) C(CountryCells, InvadeData)
/// Which countries this one is invading by sea.
TABLE_ROW(TblSeaInvade, SEA_INVADE_COLUMNS)

#define RELATIONS_ACTIONS_COLUMNS(C)                      \
    C(int, RAPlayerID) C(CountryCells, RelationsAIDData)
/// What it has dealt with each country this month: the marks of rules/aid.h.
TABLE_ROW(TblRelationsActions, RELATIONS_ACTIONS_COLUMNS)

#define UNITED_NATIONS_RESOLUTIONS_COLUMNS(C)                                                               \
    C(int, resolutionID) C(int, senderID) C(int, targetID) C(int, resolutionType) C(int, resolutionStatus)  \
    C(int, resolutionYes) C(int, resolutionNo) C(int, resolutionAbstain) C(int, resolutionSenderBribe)      \
    C(int, resolutionSenderBribeCiv) C(int, resolutionTargetBribe) C(int, resolutionTargetBribeCiv)         \
    C(int, resolutionTurnsLeft)
/// resolutionStatus: 0 put to the vote, 1 in force, 2 rejected. Bribes in millions; rates per million civilians.
TABLE_ROW(TblUnitedNationsResolutions, UNITED_NATIONS_RESOLUTIONS_COLUMNS)

#define UNITED_NATIONS_VOTES_COLUMNS(C)                                                      \
    C(int, voteID) C(int, resolutionID) C(int, countryID) C(int, voteType) C(int, bribeGot)  \
    C(int, bribeFromCountryID)
/// voteType: 1 yes, 2 no, 3 abstain.
TABLE_ROW(TblUnitedNationsVotes, UNITED_NATIONS_VOTES_COLUMNS)

#define LOSERS_COLUMNS(C)             \
    C(int, LoserID) C(int, LostType)
/// Kept for the form of the file; nothing adds rows.
TABLE_ROW(TblLosers, LOSERS_COLUMNS)

#define REGION_COLUMNS(C)               \
    C(int, regionID) C(int, countryID)
/// Region 7 is the whole map.
TABLE_ROW(TblRegion, REGION_COLUMNS)

#define GENERAL_NEWS_COLUMNS(C)                                                                    \
    C(int, NewsID) C(int, NewsCountryID) C(int, NewsType) C(int, NewsData) C(int, NewsTurnNumber)
/// Events, rebels, world missions (100000 + n failed, 200000 + n succeeded).
TABLE_ROW(TblGeneralNews, GENERAL_NEWS_COLUMNS)

#define ZOMBIES_COLUMNS(C)                                \
    C(int, RZombies) C(CountryCells, ZombiesCountryData)
/// Which countries are infected; one row, key 1, in the zombie mode only.
TABLE_ROW(TblZombies, ZOMBIES_COLUMNS)

#define WORLD_MISSIONS_COLUMNS(C)                                                                          \
    C(int, playerID) C(int, missionSelected) C(TwelveInts, missionStatus) C(TwelveInts, missionCompleted)
/// missionStatus: 1 once succeeded. missionCompleted: progress, from 1.
TABLE_ROW(TblWorldMissions, WORLD_MISSIONS_COLUMNS)

#define POW_COLUMNS(C)                                                     \
    C(int, countryPOWHolderID) C(int, countryPOWOriginID) C(int, countPOW)
/// Prisoners of war that one country holds from another.
TABLE_ROW(TblPoW, POW_COLUMNS)

#define MULTIPLAYER_FRIENDS_COLUMNS(C)                                                                    \
    C(int, id) C(int, friendID) C(int, friendStatus) C(int, friendBonus) C(int, friendWins)               \
    C(int, friendLosts) C(int, friendDraws) C(int, friendScore) C(int, friendRank) C(int, friendInLobby)  \
    C(std::string, friendNickname) C(int, friendContactAllow) C(std::string, friendContactOption)         \
    C(int, friendNumFriends) C(int, friendLanguage) C(int, friendFromCountry) C(int, friendReputation)
/// The five lists below are copies of what the game server sent last.
TABLE_ROW(TblMultiplayerFriends, MULTIPLAYER_FRIENDS_COLUMNS)

#define MULTIPLAYER_HISTORY_COLUMNS(C)                                                                 \
    C(int, worldID) C(int, creatorUID) C(int, worldAIAggressiveness) C(int, worldTurnTime)             \
    C(int, worldScenario) C(int, worldWinConditions) C(int, worldRemoveWMD)                            \
    C(int, worldRemoveUnitedNations) C(int, worldPassword) C(int, playersTotal) C(int, playersJoined)  \
    C(int, gameStarted) C(int, worldLastTurnNum) C(int, worldWinner) C(int, winnerConquests)           \
    C(int, worldTime) C(Numbered<HistorySlot>, slots)
TABLE_ROW(TblMultiplayerHistory, MULTIPLAYER_HISTORY_COLUMNS)

#define MULTIPLAYER_MESSAGES_COLUMNS(C)                                                                    \
    C(int, mID) C(int, mSenderID) C(int, mReceiverID) C(int, mMessage) C(int, mCountry) C(int, mStatus)    \
    C(int, mCountrySelectSender) C(int, mCountrySelectReceiver) C(int, mplayerID) C(int, mWins)            \
    C(int, mLosts) C(int, mDraws) C(int, mScore) C(int, mRank) C(int, mInLobby) C(std::string, mNickname)  \
    C(int, mContactAllow) C(std::string, mContactOption) C(int, mNumFriends) C(int, mLanguage)             \
    C(int, mFromCountry) C(int, mReputation)
TABLE_ROW(TblMultiplayerMessages, MULTIPLAYER_MESSAGES_COLUMNS)

#define MULTIPLAYER_PLAYERS_LIST_COLUMNS(C)                                                             \
    C(int, playerID) C(int, playerWins) C(int, playerLosts) C(int, playerDraws) C(int, playerScore)     \
    C(int, playerRank) C(int, playerInLobby) C(std::string, playerNickname) C(int, playerContactAllow)  \
    C(std::string, playerContactOption) C(int, playerNumFriends) C(int, playerAreFriends)               \
    C(int, playerLanguage) C(int, playerFromCountry) C(int, playerReputation)
TABLE_ROW(TblMultiplayerPlayersList, MULTIPLAYER_PLAYERS_LIST_COLUMNS)

#define MULTIPLAYER_WORLDS_COLUMNS(C)                                                                  \
    C(int, worldID) C(int, creatorUID) C(int, worldAIAggressiveness) C(int, worldTurnTime)             \
    C(int, worldScenario) C(int, worldWinConditions) C(int, worldRemoveWMD)                            \
    C(int, worldRemoveUnitedNations) C(int, worldPassword) C(int, playersTotal) C(int, playersJoined)  \
    C(int, gameStarted) C(int, playerPlayingInTheWorld)
TABLE_ROW(TblMultiplayerWorlds, MULTIPLAYER_WORLDS_COLUMNS)

// The lists below belong to the player, not to a game.

#define HIGH_SCORE_COLUMNS(C)                                                                   \
    C(int, HSID) C(int, HSCountryID) C(int, HSTotalLand) C(int, HSOwnCountries) C(int, HSMode)  \
    C(int, HSDifficulty) C(int, HSTotalTurns) C(int, HSScore) C(int, HSOutcome)
/// A finished game. Rows of older files without an outcome may hold it as their score.
TABLE_ROW(TblHighScore, HIGH_SCORE_COLUMNS)

#define CUSTOM_SCENARIO_COLUMNS(C)        \
    C(int, User) C(ScenarioSlots, slots)
/// Ten places for scenarios of one's own.
TABLE_ROW(TblCustomScenario, CUSTOM_SCENARIO_COLUMNS)

#define TOKENS_COLUMNS(C)                                                                       \
    C(int, UserID) C(int, gameScenario) C(int, multiplayerNotifications) C(int, extraMapsPlay)  \
    C(int, gameParametersAdded)
/// The online account and its settings; normally one row.
TABLE_ROW(TblTokens, TOKENS_COLUMNS)
// clang-format on

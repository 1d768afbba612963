#pragma once

#include "state/save_manager.h"

/// Queries and edits of the stored tables, a line each.
///
/// add... appends a row; update... puts a row in place of the first one with its key and changes nothing when there
/// is none; a get by key gives the stored row itself or nullptr. Lists are copies of the rows that still share the
/// stored arrays. Only the operations marked "saves" write the file. A pointer holds until its table changes.
class Database {
public:
    explicit Database(SaveManager &saveManager) : saves(saveManager) {}

    // Countries
    void addPlayerData(TblCountry row);
    void updatePlayerData(TblCountry row);
    TblCountry *getPlayerDataID(int PID);
    TblCountry *getPlayingPlayerData(int playerNumber);
    /// How many countries the stored game has; 0: no game is stored.
    int verifyPlayingGame();

    void addRelationsData(TblRelations row);
    void updateRelationsData(TblRelations row);
    TblRelations *getRelationsDataID(int PID);

    void addBorders(TblBorders row);
    void updateBorders(TblBorders row);
    TblBorders *getBorderDataByPlayerID(int PID);

    void addInvadeData(TblSeaInvade row);
    void updateInvadeData(TblSeaInvade row);
    TblSeaInvade *getInvadeData(int PID);

    void addRelationsOP(TblRelationsOP row);
    void updateRelationsOP(TblRelationsOP row);
    TblRelationsOP *getRelationsOPID(int PID);

    void addRelationsActions(TblRelationsActions row);
    void updateRelationsActions(TblRelationsActions row);
    TblRelationsActions *getRelationsActionsID(int PID);

    void addSpyOP(TblSpyOP row);
    void updateSpyOP(TblSpyOP row);
    TblSpyOP *getSpyOPID(int PID);

    void addWarOP(TblWarOP row);
    void updateWarOP(TblWarOP row);
    TblWarOP *getWarOPID(int PID);

    void addWorldMissionsData(TblWorldMissions row);
    void updateWorldMissionsData(TblWorldMissions row);
    TblWorldMissions *getWorldMissionsByID(int PID);
    int verifyIfAddedWorldMissions();

    // Tables of one row, key 1
    void addBlockadeData(TblBlockade row);
    void updateBlockadeData(TblBlockade row);
    TblBlockade *getBlockadeData();

    void addZombiesData(TblZombies row);
    void updateZombiesData(TblZombies row);
    TblZombies *getZombiesData();
    void deleteZombiesData();

    void addHotSeatPlayersData(TblHotSeatPlayers row);
    void updateHotSeatPlayersData(TblHotSeatPlayers row);
    TblHotSeatPlayers *getHotSeatPlayersData();
    /// Above 0: the stored game is a hot-seat game.
    int checkHotSeatPlayersTable();

    void addSandBoxData(TblSandbox row);
    /// Saves. False when there was no row to replace.
    bool updateSandBoxData(TblSandbox row);
    TblSandbox *getSandboxData();
    int checkForSandbox();
    void deleteSandbox();

    // News. The next id is the largest plus 1.
    void addEconomyNews(TblEconomyNews row);
    int countEconomyNews();
    std::vector<TblEconomyNews> getEconomyNews();
    int countEconomyNewsByCountryID(int countryID);
    std::vector<TblEconomyNews> getEconomyNewsByCountryID(int countryID);

    void addRelationsNews(TblRelationsNews row);
    void updateRelationsNews(TblRelationsNews row);
    int countRelationsNews();
    std::vector<TblRelationsNews> getRelationsNews();
    TblRelationsNews *getRelationsNewsID(int NID);
    std::vector<TblRelationsNews> getRelationsNewsByCountryID(int country);
    int checkRelationsNewsByCountryID(int country);
    int checkRelationsNews(int a, int b);
    int checkPlayerRelationsNews(int countryID);
    /// Removes the offers about prisoners between two countries that wait for an answer.
    void DeletePendingPoWNews(int countryA, int countryB);

    void addSpyNews(TblSpyNews row);
    int countSpyNews();
    TblSpyNews *getSpyNewsID(int NID);
    std::vector<TblSpyNews> getSpyNews(int PID);
    int checkSpyNews(int country);
    int checkSpyNewsAction(int a, int b);
    void deleteAfterSpyInvestigation(int NID);

    void addWarNews(TblWarNews row);
    int countWarNews();
    std::vector<TblWarNews> getWarNews();
    TblWarNews *getWarNewsID(int NID);
    int countWarNewsPlayer(int countryID);
    /// War operations of the first country against the second.
    int countAttackNews(int attacker, int target);
    /// Full-scale battles between the two.
    int countTotalWarNews(int a, int b);

    void addGeneralNews(TblGeneralNews row);
    int countGeneralNews();
    /// Takes a country, not the id of a news row.
    std::vector<TblGeneralNews> getGeneralNewsID(int country);
    int checkGeneralNews(int country);

    // United Nations
    void addUNResolutionData(TblUnitedNationsResolutions row);
    void updateUNResolutionData(TblUnitedNationsResolutions row);
    int checkUNResolutionsTable();
    int checkUNResolutionID(int id);
    TblUnitedNationsResolutions *getUNResolutionData(int id);
    std::vector<TblUnitedNationsResolutions> getAllUNResolutionsData();
    std::vector<TblUnitedNationsResolutions> getUNResolutionNumber(int senderID, int targetID);
    int checkSentUNResolutions(int countryID);
    int checkTargetUNResolutions(int countryID);
    /// Resolutions of that type in force against the country.
    int checkIfTargetHaveUNResolution(int countryID, int resolutionType);
    int checkByUNResolutionType(int resolutionType);
    /// The target of one of them, each as likely as the other; 0 when there is none.
    int getRandomTargetCountryByUNResolutionType(int resolutionType);
    /// Removes a resolution and its votes.
    void deleteRequestFromUN(int resolutionID);
    void deleteAllFromUN();
    void addUNVoteData(TblUnitedNationsVotes row);
    int getLastVotedID();
    int checkVotedID(int voteID);
    std::vector<TblUnitedNationsVotes> getUNVoteData(int resolutionID, int countryID);
    int checkIfVotedToRequest(int resolutionID, int countryID);
    std::vector<TblUnitedNationsVotes> getUNVotingData(int id);

    // Prisoners of war
    /// Sets how many prisoners the holder keeps from the origin; below 1 releases them.
    void UpdatePoW(int holder, int origin, int amount);
    int GetPoWCount(int holder, int origin);
    int GetPoWCountByCountryhHolder(int holder);
    std::vector<TblPoW> GetRecordsByHolder(int holder);
    std::vector<TblPoW> GetRecordsByOrigin(int origin);
    void RemovePoW(int holder, int origin);

    // Other tables of the game
    void addPower(TblPower row);
    std::vector<TblPower> getPowerList();

    void addRegionData(TblRegion row);
    int countRegionCountries(int regionID, int countryID);

    int checkIfLoserInDB(int LoserID);

    void addHotSeatMessagesData(TblHotSeatMessages row);
    void updateHotSeatMessagesData(TblHotSeatMessages row);
    /// Newest first.
    std::vector<TblHotSeatMessages> getHotSeatMessagesData(int countryID);
    int checkHotSeatMessagesTable(int countryID);
    int countHotSeatMessagesTable();

    // The player's own lists
    /// Saves.
    void addHighScore(TblHighScore row);
    int countHighScore();
    /// How often this result is recorded already; its number doesn't matter.
    int CheckRecordedHighScore(TblHighScore result);
    std::vector<TblHighScore> getHighScores();

    /// The stored list itself: copy it before emptying it.
    std::vector<TblTokens> &getTokensData();
    int checkTokensTable();
    void emptyTokensData();
    /// Saves.
    void addTokensData(TblTokens row);
    /// Saves.
    void createEmptyTokensData();
    /// Saves. An account that no row knows leaves the one default row.
    void updateTokensData(TblTokens row);

    /// The stored list itself.
    std::vector<TblCustomScenario> &getCustomScenarioData();
    int checkCustomScenarioTable();
    void cleanCustomScenarioTable();
    /// Saves.
    void addCustomScenarioData(TblCustomScenario row);
    /// Saves. The account's id may have changed since the row was made: then the first row is replaced.
    void updateCustomScenarioData(TblCustomScenario row);

    // Whole tables at once
    /// A single player's month begins: no news, no operations yet. Saves.
    void readyPassTurn();
    /// Every pass of a game of several humans. Saves.
    void readyPassTurnMultiplayer1();
    /// Removes the news of that month.
    void readyPassTurnMultiplayer2(int turnNumber);
    void readyPassTurnMultiplayer3();
    /// Discards the running game; its settings and the online lists stay.
    void emptyPlayersData();
    void emptySavedData();
    /// The manual save. Saves.
    void copyDataToBackupTables();
    /// Puts the manual save in place of the running game, if there is one, and saves. Loaded rows are old then.
    void loadDataFromBackupTables();
    int verifyIfHaveBackup();

private:
    GameStateData &game() { return saves.game(); }

    std::vector<TblUnitedNationsResolutions> inForce(int resolutionType);
    void freshOperations();

    SaveManager &saves;
};

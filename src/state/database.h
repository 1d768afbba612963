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
    const TblCountry *getPlayerDataID(int PID) const { return writable().getPlayerDataID(PID); }
    TblCountry *getPlayingPlayerData(int playerNumber);
    const TblCountry *getPlayingPlayerData(int playerNumber) const
    {
        return writable().getPlayingPlayerData(playerNumber);
    }
    /// How many countries the stored game has; 0: no game is stored.
    int verifyPlayingGame() const;

    void addRelationsData(TblRelations row);
    void updateRelationsData(TblRelations row);
    TblRelations *getRelationsDataID(int PID);
    const TblRelations *getRelationsDataID(int PID) const { return writable().getRelationsDataID(PID); }

    void addBorders(TblBorders row);
    void updateBorders(TblBorders row);
    TblBorders *getBorderDataByPlayerID(int PID);
    const TblBorders *getBorderDataByPlayerID(int PID) const { return writable().getBorderDataByPlayerID(PID); }

    void addInvadeData(TblSeaInvade row);
    void updateInvadeData(TblSeaInvade row);
    TblSeaInvade *getInvadeData(int PID);
    const TblSeaInvade *getInvadeData(int PID) const { return writable().getInvadeData(PID); }

    void addRelationsOP(TblRelationsOP row);
    TblRelationsOP *getRelationsOPID(int PID);
    const TblRelationsOP *getRelationsOPID(int PID) const { return writable().getRelationsOPID(PID); }

    void addRelationsActions(TblRelationsActions row);
    TblRelationsActions *getRelationsActionsID(int PID);
    const TblRelationsActions *getRelationsActionsID(int PID) const { return writable().getRelationsActionsID(PID); }

    void addSpyOP(TblSpyOP row);
    TblSpyOP *getSpyOPID(int PID);
    const TblSpyOP *getSpyOPID(int PID) const { return writable().getSpyOPID(PID); }

    void addWarOP(TblWarOP row);
    TblWarOP *getWarOPID(int PID);
    const TblWarOP *getWarOPID(int PID) const { return writable().getWarOPID(PID); }

    void addWorldMissionsData(TblWorldMissions row);
    void updateWorldMissionsData(TblWorldMissions row);
    TblWorldMissions *getWorldMissionsByID(int PID);
    const TblWorldMissions *getWorldMissionsByID(int PID) const { return writable().getWorldMissionsByID(PID); }
    int verifyIfAddedWorldMissions() const;

    // Tables of one row, key 1
    void addBlockadeData(TblBlockade row);
    void updateBlockadeData(TblBlockade row);
    TblBlockade *getBlockadeData();
    const TblBlockade *getBlockadeData() const { return writable().getBlockadeData(); }

    void addZombiesData(TblZombies row);
    TblZombies *getZombiesData();
    const TblZombies *getZombiesData() const { return writable().getZombiesData(); }
    void deleteZombiesData();

    void addHotSeatPlayersData(TblHotSeatPlayers row);
    void updateHotSeatPlayersData(TblHotSeatPlayers row);
    TblHotSeatPlayers *getHotSeatPlayersData();
    const TblHotSeatPlayers *getHotSeatPlayersData() const { return writable().getHotSeatPlayersData(); }
    /// Above 0: the stored game is a hot-seat game.
    int checkHotSeatPlayersTable() const;

    void addSandBoxData(TblSandbox row);
    /// Saves. False when there was no row to replace.
    bool updateSandBoxData(TblSandbox row);
    TblSandbox *getSandboxData();
    const TblSandbox *getSandboxData() const { return writable().getSandboxData(); }
    int checkForSandbox() const;
    void deleteSandbox();

    // News. countEconomyNews and its like give the largest id, not how many there are: the next row has one more.
    void addEconomyNews(TblEconomyNews row);
    int countEconomyNews() const;
    std::vector<TblEconomyNews> getEconomyNews() const;
    int countEconomyNewsByCountryID(int countryID) const;
    std::vector<TblEconomyNews> getEconomyNewsByCountryID(int countryID) const;

    void addRelationsNews(TblRelationsNews row);
    void updateRelationsNews(TblRelationsNews row);
    int countRelationsNews() const;
    std::vector<TblRelationsNews> getRelationsNews() const;
    TblRelationsNews *getRelationsNewsID(int NID);
    const TblRelationsNews *getRelationsNewsID(int NID) const { return writable().getRelationsNewsID(NID); }
    std::vector<TblRelationsNews> getRelationsNewsByCountryID(int country) const;
    int checkRelationsNewsByCountryID(int country) const;
    int checkRelationsNews(int a, int b) const;
    int checkPlayerRelationsNews(int countryID) const;
    /// Removes the offers about prisoners between two countries that wait for an answer.
    void DeletePendingPoWNews(int countryA, int countryB);

    void addSpyNews(TblSpyNews row);
    int countSpyNews() const;
    TblSpyNews *getSpyNewsID(int NID);
    const TblSpyNews *getSpyNewsID(int NID) const { return writable().getSpyNewsID(NID); }
    std::vector<TblSpyNews> getSpyNews(int PID) const;
    int checkSpyNews(int country) const;
    int checkSpyNewsAction(int a, int b) const;
    void deleteAfterSpyInvestigation(int NID);

    void addWarNews(TblWarNews row);
    int countWarNews() const;
    std::vector<TblWarNews> getWarNews() const;
    TblWarNews *getWarNewsID(int NID);
    const TblWarNews *getWarNewsID(int NID) const { return writable().getWarNewsID(NID); }
    /// War operations of the first country against the second.
    int countAttackNews(int attacker, int target) const;
    /// Full-scale battles between the two.
    int countTotalWarNews(int a, int b) const;

    void addGeneralNews(TblGeneralNews row);
    int countGeneralNews() const;
    /// Takes a country, not the id of a news row.
    std::vector<TblGeneralNews> generalNewsOf(int country) const;
    int checkGeneralNews(int country) const;

    // United Nations
    void addUNResolutionData(TblUnitedNationsResolutions row);
    void updateUNResolutionData(TblUnitedNationsResolutions row);
    int checkUNResolutionsTable() const;
    TblUnitedNationsResolutions *getUNResolutionData(int id);
    const TblUnitedNationsResolutions *getUNResolutionData(int id) const { return writable().getUNResolutionData(id); }
    std::vector<TblUnitedNationsResolutions> getAllUNResolutionsData() const;
    int checkSentUNResolutions(int countryID) const;
    int checkTargetUNResolutions(int countryID) const;
    /// Resolutions of that type in force against the country.
    int checkIfTargetHaveUNResolution(int countryID, int resolutionType) const;
    /// The target of one of them, each as likely as the other; 0 when there is none.
    int getRandomTargetCountryByUNResolutionType(int resolutionType) const;
    /// Removes a resolution and its votes.
    void deleteRequestFromUN(int resolutionID);
    void deleteAllFromUN();
    void addUNVoteData(TblUnitedNationsVotes row);
    int getLastVotedID() const;
    std::vector<TblUnitedNationsVotes> getUNVoteData(int resolutionID, int countryID) const;
    int checkIfVotedToRequest(int resolutionID, int countryID) const;
    std::vector<TblUnitedNationsVotes> getUNVotingData(int id) const;

    // Prisoners of war
    /// Sets how many prisoners the holder keeps from the origin; below 1 releases them.
    void UpdatePoW(int holder, int origin, int amount);
    int GetPoWCount(int holder, int origin) const;
    std::vector<TblPoW> GetRecordsByHolder(int holder) const;
    std::vector<TblPoW> GetRecordsByOrigin(int origin) const;
    void RemovePoW(int holder, int origin);

    // Other tables of the game
    void addPower(TblPower row);
    std::vector<TblPower> getPowerList() const;

    void addRegionData(TblRegion row);
    int countRegionCountries(int regionID, int countryID) const;

    void addHotSeatMessagesData(TblHotSeatMessages row);
    /// Newest first.
    std::vector<TblHotSeatMessages> getHotSeatMessagesData(int countryID) const;
    int checkHotSeatMessagesTable(int countryID) const;
    int countHotSeatMessagesTable() const;

    // The player's own lists
    /// Saves.
    void addHighScore(TblHighScore row);
    int countHighScore() const;
    /// How often this result is recorded already; its number doesn't matter.
    int CheckRecordedHighScore(TblHighScore result) const;
    std::vector<TblHighScore> getHighScores() const;

    /// The stored list itself: copy it before emptying it.
    std::vector<TblTokens> &getTokensData();
    int checkTokensTable() const;
    void emptyTokensData();
    /// Saves.
    void addTokensData(TblTokens row);
    /// Saves.
    void createEmptyTokensData();
    /// Saves. An account that no row knows leaves the one default row.
    void updateTokensData(TblTokens row);

    /// The stored list itself.
    std::vector<TblCustomScenario> &getCustomScenarioData();
    int checkCustomScenarioTable() const;
    void cleanCustomScenarioTable();
    /// Saves.
    void addCustomScenarioData(TblCustomScenario row);
    /// Saves. The account's id may have changed since the row was made: then the first row is replaced.
    void updateCustomScenarioData(TblCustomScenario row);

    // Whole tables at once
    /// A single player's month begins: no news, no operations yet. Saves.
    void beginMonth();
    /// Every pass of a game of several humans. Saves.
    void forgetOperations();
    /// Removes the news of that month.
    void forgetNewsOf(int turnNumber);
    void forgetPower();
    /// Discards the running game; its settings and the online lists stay.
    void emptyPlayersData();
    /// The manual save. Saves.
    void copyDataToBackupTables();
    /// Puts the manual save in place of the running game, if there is one, and saves. Loaded rows are old then.
    void loadDataFromBackupTables();
    int verifyIfHaveBackup() const;

private:
    GameStateData &game() const { return saves.game(); }
    /// For the forms of getters that only let read.
    Database &writable() const { return const_cast<Database &>(*this); }

    std::vector<TblUnitedNationsResolutions> inForce(int resolutionType) const;
    void freshOperations();

    SaveManager &saves;
};

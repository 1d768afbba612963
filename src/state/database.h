#pragma once

#include "state/query.h"
#include "state/save_manager.h"

/// Queries and edits of the stored tables, a line each.
///
/// add... appends a row; update... puts a row in place of the first one with its key and changes nothing when there
/// is none; a get by key gives the stored row itself or nullptr. Lists are copies of the rows that still share the
/// stored arrays. Only the operations marked "saves" write the file. A pointer holds until its table changes.
class Database {
    static auto concerns(int country)
    {
        return [=](const TblRelationsNews &row) {
            return row.PrimaryRPlayerID == country || row.TargetRPlayerID == country;
        };
    }

public:
    explicit Database(SaveManager &saveManager) : saves(saveManager) {}

    // Countries
    void addPlayerData(TblCountry row) { game().tblCountry.push_back(std::move(row)); }
    void updatePlayerData(TblCountry row) { query::update(game().tblCountry, &TblCountry::PlayerID, std::move(row)); }
    TblCountry *getPlayerDataID(int PID) { return query::find(game().tblCountry, &TblCountry::PlayerID, PID); }
    TblCountry *getPlayingPlayerData(int playerNumber)
    {
        return query::find(game().tblCountry, &TblCountry::IsPlayer, playerNumber);
    }
    /// How many countries the stored game has; 0: no game is stored.
    int verifyPlayingGame() { return query::count(game().tblCountry, query::above0(&TblCountry::PlayerID)); }

    void addRelationsData(TblRelations row) { game().tblRelations.push_back(std::move(row)); }
    void updateRelationsData(TblRelations row)
    {
        query::update(game().tblRelations, &TblRelations::RPlayerID, std::move(row));
    }
    TblRelations *getRelationsDataID(int PID)
    {
        return query::find(game().tblRelations, &TblRelations::RPlayerID, PID);
    }
    int checkRelationsTable() { return query::count(game().tblRelations, query::above0(&TblRelations::RPlayerID)); }

    void addBorders(TblBorders row) { game().tblBorders.push_back(std::move(row)); }
    void updateBorders(TblBorders row) { query::update(game().tblBorders, &TblBorders::CID, std::move(row)); }
    TblBorders *getBorderDataByPlayerID(int PID) { return query::find(game().tblBorders, &TblBorders::CID, PID); }

    void addInvadeData(TblSeaInvade row) { game().tblSeaInvade.push_back(std::move(row)); }
    void updateInvadeData(TblSeaInvade row)
    {
        query::update(game().tblSeaInvade, &TblSeaInvade::IPlayerID, std::move(row));
    }
    TblSeaInvade *getInvadeData(int PID) { return query::find(game().tblSeaInvade, &TblSeaInvade::IPlayerID, PID); }

    void addRelationsOP(TblRelationsOP row) { game().tblRelationsOP.push_back(std::move(row)); }
    void updateRelationsOP(TblRelationsOP row)
    {
        query::update(game().tblRelationsOP, &TblRelationsOP::ROPPlayerID, std::move(row));
    }
    TblRelationsOP *getRelationsOPID(int PID)
    {
        return query::find(game().tblRelationsOP, &TblRelationsOP::ROPPlayerID, PID);
    }

    void addRelationsActions(TblRelationsActions row) { game().tblRelationsActions.push_back(std::move(row)); }
    void updateRelationsActions(TblRelationsActions row)
    {
        query::update(game().tblRelationsActions, &TblRelationsActions::RAPlayerID, std::move(row));
    }
    TblRelationsActions *getRelationsActionsID(int PID)
    {
        return query::find(game().tblRelationsActions, &TblRelationsActions::RAPlayerID, PID);
    }

    void addSpyOP(TblSpyOP row) { game().tblSpyOP.push_back(std::move(row)); }
    void updateSpyOP(TblSpyOP row) { query::update(game().tblSpyOP, &TblSpyOP::SOPPlayerID, std::move(row)); }
    TblSpyOP *getSpyOPID(int PID) { return query::find(game().tblSpyOP, &TblSpyOP::SOPPlayerID, PID); }

    void addWarOP(TblWarOP row) { game().tblWarOP.push_back(std::move(row)); }
    void updateWarOP(TblWarOP row) { query::update(game().tblWarOP, &TblWarOP::WOPPlayerID, std::move(row)); }
    TblWarOP *getWarOPID(int PID) { return query::find(game().tblWarOP, &TblWarOP::WOPPlayerID, PID); }

    void addWorldMissionsData(TblWorldMissions row) { game().tblWorldMissions.push_back(std::move(row)); }
    void updateWorldMissionsData(TblWorldMissions row)
    {
        query::update(game().tblWorldMissions, &TblWorldMissions::playerID, std::move(row));
    }
    TblWorldMissions *getWorldMissionsByID(int PID)
    {
        return query::find(game().tblWorldMissions, &TblWorldMissions::playerID, PID);
    }
    int verifyIfAddedWorldMissions()
    {
        return query::count(game().tblWorldMissions, query::above0(&TblWorldMissions::playerID));
    }

    // Tables of one row, key 1
    void addBlockadeData(TblBlockade row) { game().tblBlockade.push_back(std::move(row)); }
    void updateBlockadeData(TblBlockade row)
    {
        query::update(game().tblBlockade, &TblBlockade::BPlayerID, std::move(row));
    }
    TblBlockade *getBlockadeData() { return query::find(game().tblBlockade, &TblBlockade::BPlayerID, 1); }

    void addZombiesData(TblZombies row) { game().tblZombies.push_back(std::move(row)); }
    void updateZombiesData(TblZombies row) { query::update(game().tblZombies, &TblZombies::RZombies, std::move(row)); }
    TblZombies *getZombiesData() { return query::find(game().tblZombies, &TblZombies::RZombies, 1); }
    int checkTblZombies() { return query::count(game().tblZombies, query::is(&TblZombies::RZombies, 1)); }
    void deleteZombiesData() { game().tblZombies.clear(); }

    void addHotSeatPlayersData(TblHotSeatPlayers row) { game().tblHotSeatPlayers.push_back(std::move(row)); }
    void updateHotSeatPlayersData(TblHotSeatPlayers row)
    {
        query::update(game().tblHotSeatPlayers, &TblHotSeatPlayers::hotSeatID, std::move(row));
    }
    TblHotSeatPlayers *getHotSeatPlayersData()
    {
        return query::find(game().tblHotSeatPlayers, &TblHotSeatPlayers::hotSeatID, 1);
    }
    /// Above 0: the stored game is a hot-seat game.
    int checkHotSeatPlayersTable()
    {
        return query::count(game().tblHotSeatPlayers, query::above0(&TblHotSeatPlayers::hotSeatID));
    }

    void addSandBoxData(TblSandbox row) { game().tblSandbox.push_back(std::move(row)); }
    /// Saves. False when there was no row to replace.
    bool updateSandBoxData(TblSandbox row);
    TblSandbox *getSandboxData();
    int checkForSandbox() { return query::count(game().tblSandbox, query::above0(&TblSandbox::sandID)); }
    void deleteSandbox() { game().tblSandbox.clear(); }

    // News. The next id is the largest plus 1.
    void addEconomyNews(TblEconomyNews row) { game().tblEconomyNews.push_back(std::move(row)); }
    int countEconomyNews() { return query::largest(game().tblEconomyNews, &TblEconomyNews::EconomyNewsID); }
    std::vector<TblEconomyNews> getEconomyNews()
    {
        return query::sorted(query::rows(game().tblEconomyNews, query::above0(&TblEconomyNews::EconomyNewsID)),
                             &TblEconomyNews::EconomyPlayerID);
    }
    int countEconomyNewsByCountryID(int countryID)
    {
        return query::count(game().tblEconomyNews, query::is(&TblEconomyNews::EconomyPlayerID, countryID));
    }
    std::vector<TblEconomyNews> getEconomyNewsByCountryID(int countryID)
    {
        return query::rows(game().tblEconomyNews, query::is(&TblEconomyNews::EconomyPlayerID, countryID));
    }

    void addRelationsNews(TblRelationsNews row) { game().tblRelationsNews.push_back(std::move(row)); }
    void updateRelationsNews(TblRelationsNews row)
    {
        query::update(game().tblRelationsNews, &TblRelationsNews::RelationsID, std::move(row));
    }
    int countRelationsNews() { return query::largest(game().tblRelationsNews, &TblRelationsNews::RelationsID); }
    std::vector<TblRelationsNews> getRelationsNews()
    {
        return query::sorted(query::rows(game().tblRelationsNews, query::above0(&TblRelationsNews::RelationsID)),
                             &TblRelationsNews::PrimaryRPlayerID);
    }
    TblRelationsNews *getRelationsNewsID(int NID)
    {
        return query::find(game().tblRelationsNews, &TblRelationsNews::RelationsID, NID);
    }
    std::vector<TblRelationsNews> getRelationsNewsByCountryID(int country)
    {
        return query::rows(game().tblRelationsNews, concerns(country));
    }
    int checkRelationsNewsByCountryID(int country) { return query::count(game().tblRelationsNews, concerns(country)); }
    int checkRelationsNews(int a, int b)
    {
        return query::count(game().tblRelationsNews, query::between(&TblRelationsNews::PrimaryRPlayerID,
                                                                    &TblRelationsNews::TargetRPlayerID, a, b));
    }
    int checkPlayerRelationsNews(int countryID)
    {
        return query::count(game().tblRelationsNews, query::is(&TblRelationsNews::TargetRPlayerID, countryID));
    }
    /// Removes the offers about prisoners between two countries that wait for an answer.
    void DeletePendingPoWNews(int countryA, int countryB);

    void addSpyNews(TblSpyNews row) { game().tblSpyNews.push_back(std::move(row)); }
    int countSpyNews() { return query::largest(game().tblSpyNews, &TblSpyNews::SpyID); }
    TblSpyNews *getSpyNewsID(int NID) { return query::find(game().tblSpyNews, &TblSpyNews::SpyID, NID); }
    std::vector<TblSpyNews> getSpyNews(int PID)
    {
        return query::rows(game().tblSpyNews, query::is(&TblSpyNews::TargetSPlayerID, PID));
    }
    int checkSpyNews(int country)
    {
        return query::count(game().tblSpyNews, query::is(&TblSpyNews::TargetSPlayerID, country));
    }
    int checkSpyNewsAction(int a, int b)
    {
        return query::count(game().tblSpyNews,
                            query::between(&TblSpyNews::PrimarySPlayerID, &TblSpyNews::TargetSPlayerID, a, b));
    }
    void deleteAfterSpyInvestigation(int NID) { std::erase_if(game().tblSpyNews, query::is(&TblSpyNews::SpyID, NID)); }

    void addWarNews(TblWarNews row) { game().tblWarNews.push_back(std::move(row)); }
    int countWarNews() { return query::largest(game().tblWarNews, &TblWarNews::WarID); }
    std::vector<TblWarNews> getWarNews()
    {
        return query::sorted(query::rows(game().tblWarNews, query::above0(&TblWarNews::WarID)),
                             &TblWarNews::PrimaryWPlayerID);
    }
    TblWarNews *getWarNewsID(int NID) { return query::find(game().tblWarNews, &TblWarNews::WarID, NID); }
    int countWarNewsPlayer(int countryID)
    {
        return query::count(game().tblWarNews, query::is(&TblWarNews::TargetWPlayerID, countryID));
    }
    /// War operations of the first country against the second.
    int countAttackNews(int attacker, int target);
    /// Full-scale battles between the two.
    int countTotalWarNews(int a, int b);
    int countTotalWars() { return query::count(game().tblWarNews, query::is(&TblWarNews::WarType, 100)); }

    void addGeneralNews(TblGeneralNews row) { game().tblGeneralNews.push_back(std::move(row)); }
    int countGeneralNews() { return query::largest(game().tblGeneralNews, &TblGeneralNews::NewsID); }
    /// Takes a country, not the id of a news row.
    std::vector<TblGeneralNews> getGeneralNewsID(int country)
    {
        return query::rows(game().tblGeneralNews, query::is(&TblGeneralNews::NewsCountryID, country));
    }
    int checkGeneralNews(int country)
    {
        return query::count(game().tblGeneralNews, query::is(&TblGeneralNews::NewsCountryID, country));
    }

    // United Nations
    void addUNResolutionData(TblUnitedNationsResolutions row)
    {
        game().tblUnitedNationsResolutions.push_back(std::move(row));
    }
    void updateUNResolutionData(TblUnitedNationsResolutions row)
    {
        query::update(game().tblUnitedNationsResolutions, &TblUnitedNationsResolutions::resolutionID, std::move(row));
    }
    int checkUNResolutionsTable()
    {
        return query::largest(game().tblUnitedNationsResolutions, &TblUnitedNationsResolutions::resolutionID);
    }
    int checkUNResolutionID(int id)
    {
        return query::count(game().tblUnitedNationsResolutions,
                            query::is(&TblUnitedNationsResolutions::resolutionID, id));
    }
    TblUnitedNationsResolutions *getUNResolutionData(int id)
    {
        return query::find(game().tblUnitedNationsResolutions, &TblUnitedNationsResolutions::resolutionID, id);
    }
    std::vector<TblUnitedNationsResolutions> getAllUNResolutionsData()
    {
        return query::rows(game().tblUnitedNationsResolutions,
                           query::above0(&TblUnitedNationsResolutions::resolutionID));
    }
    std::vector<TblUnitedNationsResolutions> getUNResolutionNumber(int senderID, int targetID);
    int checkUNResolutionsIfVote();
    int checkSentUNResolutions(int countryID);
    int checkTargetUNResolutions(int countryID)
    {
        return query::count(game().tblUnitedNationsResolutions,
                            query::is(&TblUnitedNationsResolutions::targetID, countryID));
    }
    /// Resolutions of that type in force against the country.
    int checkIfTargetHaveUNResolution(int countryID, int resolutionType);
    int checkByUNResolutionType(int resolutionType) { return static_cast<int>(inForce(resolutionType).size()); }
    /// The target of one of them, each as likely as the other; 0 when there is none.
    int getRandomTargetCountryByUNResolutionType(int resolutionType);
    /// Removes a resolution and its votes.
    void deleteRequestFromUN(int resolutionID);
    void deleteAllFromUN();
    void addUNVoteData(TblUnitedNationsVotes row) { game().tblUnitedNationsVotes.push_back(std::move(row)); }
    int getLastVotedID() { return query::largest(game().tblUnitedNationsVotes, &TblUnitedNationsVotes::voteID); }
    int checkVotedID(int voteID)
    {
        return query::count(game().tblUnitedNationsVotes, query::is(&TblUnitedNationsVotes::voteID, voteID));
    }
    std::vector<TblUnitedNationsVotes> getUNVoteData(int resolutionID, int countryID);
    int checkIfVotedToRequest(int resolutionID, int countryID)
    {
        return static_cast<int>(getUNVoteData(resolutionID, countryID).size());
    }
    std::vector<TblUnitedNationsVotes> getUNVotingData(int id)
    {
        return query::sorted(
            query::rows(game().tblUnitedNationsVotes, query::is(&TblUnitedNationsVotes::resolutionID, id)),
            &TblUnitedNationsVotes::voteType);
    }

    // Prisoners of war
    /// Sets how many prisoners the holder keeps from the origin; below 1 releases them.
    void UpdatePoW(int holder, int origin, int amount);
    int GetPoWCount(int holder, int origin);
    int GetPoWCountByCountryhHolder(int holder)
    {
        return query::count(game().tblPoW, query::is(&TblPoW::countryPOWHolderID, holder));
    }
    int GetPoWCountByCountryOrigin(int origin)
    {
        return query::count(game().tblPoW, query::is(&TblPoW::countryPOWOriginID, origin));
    }
    std::vector<TblPoW> GetRecordsByHolder(int holder);
    std::vector<TblPoW> GetRecordsByOrigin(int origin);
    void RemovePoW(int holder, int origin);

    // Other tables of the game
    void addPower(TblPower row) { game().tblPower.push_back(std::move(row)); }
    std::vector<TblPower> getPowerList() { return query::reversed(game().tblPower, &TblPower::PLand); }

    void addRegionData(TblRegion row) { game().tblRegion.push_back(std::move(row)); }
    int countRegionCountries(int regionID, int countryID);
    int checkRegionCountries(int regionID)
    {
        return query::count(game().tblRegion, query::is(&TblRegion::regionID, regionID));
    }
    int checkRegionCountriesAdded() { return query::count(game().tblRegion, query::above0(&TblRegion::regionID)); }
    std::vector<TblRegion> getRegionData(int regionID)
    {
        return query::sorted(query::rows(game().tblRegion, query::is(&TblRegion::regionID, regionID)),
                             &TblRegion::countryID);
    }

    int checkIfLoserInDB(int LoserID)
    {
        return query::count(game().tblLosers, query::is(&TblLosers::LoserID, LoserID));
    }

    void addHotSeatMessagesData(TblHotSeatMessages row) { game().tblHotSeatMessages.push_back(std::move(row)); }
    void updateHotSeatMessagesData(TblHotSeatMessages row)
    {
        query::update(game().tblHotSeatMessages, &TblHotSeatMessages::hotMessageID, std::move(row));
    }
    /// Newest first.
    std::vector<TblHotSeatMessages> getHotSeatMessagesData(int countryID)
    {
        return query::reversed(
            query::rows(game().tblHotSeatMessages, query::is(&TblHotSeatMessages::hotReceiverCountryID, countryID)),
            &TblHotSeatMessages::hotMessageID);
    }
    int checkHotSeatMessagesTable(int countryID)
    {
        return query::count(game().tblHotSeatMessages, query::is(&TblHotSeatMessages::hotReceiverCountryID, countryID));
    }
    int countHotSeatMessagesTable()
    {
        return query::largest(game().tblHotSeatMessages, &TblHotSeatMessages::hotMessageID);
    }

    // The player's own lists
    /// Saves.
    void addHighScore(TblHighScore row) { saves.data().tblHighScore.push_back(std::move(row)), saves.Save(); }
    int countHighScore() { return query::count(saves.data().tblHighScore, query::above0(&TblHighScore::HSID)); }
    /// How often this result is recorded already; its number doesn't matter.
    int CheckRecordedHighScore(TblHighScore result);
    std::vector<TblHighScore> getHighScores()
    {
        return query::reversed(saves.data().tblHighScore, &TblHighScore::HSID);
    }
    void emptyHighScoreTable() { saves.data().tblHighScore.clear(); }

    /// The stored list itself: copy it before emptying it.
    std::vector<TblTokens> &getTokensData() { return saves.data().tblTokens; }
    int checkTokensTable() { return static_cast<int>(getTokensData().size()); }
    int checkTempTokensTable() { return query::count(getTokensData(), query::is(&TblTokens::UserID, 0)); }
    void emptyTokensData() { getTokensData().clear(); }
    /// Saves.
    void addTokensData(TblTokens row) { getTokensData().push_back(std::move(row)), saves.Save(); }
    /// Saves.
    void createEmptyTokensData() { addTokensData({.gameParametersAdded = 10}); }
    /// Saves. An account that no row knows leaves the one default row.
    void updateTokensData(TblTokens row);

    /// The stored list itself.
    std::vector<TblCustomScenario> &getCustomScenarioData() { return saves.data().tblCustomScenario; }
    int checkCustomScenarioTable() { return static_cast<int>(getCustomScenarioData().size()); }
    void cleanCustomScenarioTable() { getCustomScenarioData().clear(); }
    /// Saves.
    void addCustomScenarioData(TblCustomScenario row)
    {
        getCustomScenarioData().push_back(std::move(row)), saves.Save();
    }
    /// Saves. The account's id may have changed since the row was made: then the first row is replaced.
    void updateCustomScenarioData(TblCustomScenario row);

    // Whole tables at once
    /// A single player's month begins: no news, no operations yet. Saves.
    void readyPassTurn();
    /// Every pass of a game of several humans. Saves.
    void readyPassTurnMultiplayer1();
    /// Removes the news of that month.
    void readyPassTurnMultiplayer2(int turnNumber);
    void readyPassTurnMultiplayer3() { game().tblPower.clear(); }
    /// Discards the running game; its settings and the online lists stay.
    void emptyPlayersData();
    void emptySavedData() { saves.data().backupGameState = {}; }
    /// The manual save. Saves.
    void copyDataToBackupTables();
    /// Puts the manual save in place of the running game, if there is one, and saves. Loaded rows are old then.
    void loadDataFromBackupTables();
    int verifyIfHaveBackup() { return static_cast<int>(saves.data().backupGameState.tblCountry.size()); }

private:
    GameStateData &game() { return saves.game(); }

    std::vector<TblUnitedNationsResolutions> inForce(int resolutionType);
    void freshOperations();

    SaveManager &saves;
};

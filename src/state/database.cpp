#include "state/database.h"

#include "platform/random.h"
#include "state/names.h"
#include "state/query.h"

using namespace query;

static auto concerns(int country)
{
    return
        [=](const TblRelationsNews &row) { return row.PrimaryRPlayerID == country || row.TargetRPlayerID == country; };
}

void Database::addPlayerData(TblCountry row) { game().tblCountry.push_back(std::move(row)); }

void Database::updatePlayerData(TblCountry row) { update(game().tblCountry, &TblCountry::PlayerID, std::move(row)); }

TblCountry *Database::getPlayerDataID(int PID) { return find(game().tblCountry, &TblCountry::PlayerID, PID); }

TblCountry *Database::getPlayingPlayerData(int playerNumber)
{
    return find(game().tblCountry, &TblCountry::IsPlayer, playerNumber);
}

int Database::verifyPlayingGame() const { return count(game().tblCountry, above0(&TblCountry::PlayerID)); }
void Database::addRelationsData(TblRelations row) { game().tblRelations.push_back(std::move(row)); }

void Database::updateRelationsData(TblRelations row)
{
    update(game().tblRelations, &TblRelations::RPlayerID, std::move(row));
}

TblRelations *Database::getRelationsDataID(int PID) { return find(game().tblRelations, &TblRelations::RPlayerID, PID); }

void Database::addBorders(TblBorders row) { game().tblBorders.push_back(std::move(row)); }
void Database::updateBorders(TblBorders row) { update(game().tblBorders, &TblBorders::CID, std::move(row)); }

TblBorders *Database::getBorderDataByPlayerID(int PID) { return find(game().tblBorders, &TblBorders::CID, PID); }

void Database::addInvadeData(TblSeaInvade row) { game().tblSeaInvade.push_back(std::move(row)); }

void Database::updateInvadeData(TblSeaInvade row)
{
    update(game().tblSeaInvade, &TblSeaInvade::IPlayerID, std::move(row));
}

TblSeaInvade *Database::getInvadeData(int PID) { return find(game().tblSeaInvade, &TblSeaInvade::IPlayerID, PID); }

void Database::addRelationsOP(TblRelationsOP row) { game().tblRelationsOP.push_back(std::move(row)); }

TblRelationsOP *Database::getRelationsOPID(int PID)
{
    return find(game().tblRelationsOP, &TblRelationsOP::ROPPlayerID, PID);
}

void Database::addRelationsActions(TblRelationsActions row) { game().tblRelationsActions.push_back(std::move(row)); }

TblRelationsActions *Database::getRelationsActionsID(int PID)
{
    return find(game().tblRelationsActions, &TblRelationsActions::RAPlayerID, PID);
}

void Database::addSpyOP(TblSpyOP row) { game().tblSpyOP.push_back(std::move(row)); }
TblSpyOP *Database::getSpyOPID(int PID) { return find(game().tblSpyOP, &TblSpyOP::SOPPlayerID, PID); }
void Database::addWarOP(TblWarOP row) { game().tblWarOP.push_back(std::move(row)); }
TblWarOP *Database::getWarOPID(int PID) { return find(game().tblWarOP, &TblWarOP::WOPPlayerID, PID); }
void Database::addWorldMissionsData(TblWorldMissions row) { game().tblWorldMissions.push_back(std::move(row)); }

void Database::updateWorldMissionsData(TblWorldMissions row)
{
    update(game().tblWorldMissions, &TblWorldMissions::playerID, std::move(row));
}

TblWorldMissions *Database::getWorldMissionsByID(int PID)
{
    return find(game().tblWorldMissions, &TblWorldMissions::playerID, PID);
}

int Database::verifyIfAddedWorldMissions() const
{
    return count(game().tblWorldMissions, above0(&TblWorldMissions::playerID));
}

void Database::addBlockadeData(TblBlockade row) { game().tblBlockade.push_back(std::move(row)); }

void Database::updateBlockadeData(TblBlockade row)
{
    update(game().tblBlockade, &TblBlockade::BPlayerID, std::move(row));
}

TblBlockade *Database::getBlockadeData() { return find(game().tblBlockade, &TblBlockade::BPlayerID, 1); }
void Database::addZombiesData(TblZombies row) { game().tblZombies.push_back(std::move(row)); }

TblZombies *Database::getZombiesData() { return find(game().tblZombies, &TblZombies::RZombies, 1); }
void Database::deleteZombiesData() { game().tblZombies.clear(); }
void Database::addHotSeatPlayersData(TblHotSeatPlayers row) { game().tblHotSeatPlayers.push_back(std::move(row)); }

void Database::updateHotSeatPlayersData(TblHotSeatPlayers row)
{
    update(game().tblHotSeatPlayers, &TblHotSeatPlayers::hotSeatID, std::move(row));
}

TblHotSeatPlayers *Database::getHotSeatPlayersData()
{
    return find(game().tblHotSeatPlayers, &TblHotSeatPlayers::hotSeatID, 1);
}

int Database::checkHotSeatPlayersTable() const
{
    return count(game().tblHotSeatPlayers, above0(&TblHotSeatPlayers::hotSeatID));
}

void Database::addSandBoxData(TblSandbox row) { game().tblSandbox.push_back(std::move(row)); }
int Database::checkForSandbox() const { return count(game().tblSandbox, above0(&TblSandbox::sandID)); }
void Database::deleteSandbox() { game().tblSandbox.clear(); }
void Database::addEconomyNews(TblEconomyNews row) { game().tblEconomyNews.push_back(std::move(row)); }
int Database::countEconomyNews() const { return largest(game().tblEconomyNews, &TblEconomyNews::EconomyNewsID); }

std::vector<TblEconomyNews> Database::getEconomyNews() const
{
    return sorted(rows(game().tblEconomyNews, above0(&TblEconomyNews::EconomyNewsID)),
                  &TblEconomyNews::EconomyPlayerID);
}

int Database::countEconomyNewsByCountryID(int countryID) const
{
    return count(game().tblEconomyNews, is(&TblEconomyNews::EconomyPlayerID, countryID));
}

std::vector<TblEconomyNews> Database::getEconomyNewsByCountryID(int countryID) const
{
    return rows(game().tblEconomyNews, is(&TblEconomyNews::EconomyPlayerID, countryID));
}

void Database::addRelationsNews(TblRelationsNews row) { game().tblRelationsNews.push_back(std::move(row)); }

void Database::updateRelationsNews(TblRelationsNews row)
{
    update(game().tblRelationsNews, &TblRelationsNews::RelationsID, std::move(row));
}

int Database::countRelationsNews() const { return largest(game().tblRelationsNews, &TblRelationsNews::RelationsID); }

std::vector<TblRelationsNews> Database::getRelationsNews() const
{
    return sorted(rows(game().tblRelationsNews, above0(&TblRelationsNews::RelationsID)),
                  &TblRelationsNews::PrimaryRPlayerID);
}

TblRelationsNews *Database::getRelationsNewsID(int NID)
{
    return find(game().tblRelationsNews, &TblRelationsNews::RelationsID, NID);
}

std::vector<TblRelationsNews> Database::getRelationsNewsByCountryID(int country) const
{
    return rows(game().tblRelationsNews, concerns(country));
}

int Database::checkRelationsNewsByCountryID(int country) const
{
    return count(game().tblRelationsNews, concerns(country));
}

int Database::checkRelationsNews(int a, int b) const
{
    return count(game().tblRelationsNews,
                 between(&TblRelationsNews::PrimaryRPlayerID, &TblRelationsNews::TargetRPlayerID, a, b));
}

int Database::checkPlayerRelationsNews(int countryID) const
{
    return count(game().tblRelationsNews, is(&TblRelationsNews::TargetRPlayerID, countryID));
}

void Database::addSpyNews(TblSpyNews row) { game().tblSpyNews.push_back(std::move(row)); }
int Database::countSpyNews() const { return largest(game().tblSpyNews, &TblSpyNews::SpyID); }
TblSpyNews *Database::getSpyNewsID(int NID) { return find(game().tblSpyNews, &TblSpyNews::SpyID, NID); }

std::vector<TblSpyNews> Database::getSpyNews(int PID) const
{
    return rows(game().tblSpyNews, is(&TblSpyNews::TargetSPlayerID, PID));
}

int Database::checkSpyNews(int country) const
{
    return count(game().tblSpyNews, is(&TblSpyNews::TargetSPlayerID, country));
}

int Database::checkSpyNewsAction(int a, int b) const
{
    return count(game().tblSpyNews, between(&TblSpyNews::PrimarySPlayerID, &TblSpyNews::TargetSPlayerID, a, b));
}

void Database::deleteAfterSpyInvestigation(int NID) { std::erase_if(game().tblSpyNews, is(&TblSpyNews::SpyID, NID)); }

void Database::addWarNews(TblWarNews row) { game().tblWarNews.push_back(std::move(row)); }
int Database::countWarNews() const { return largest(game().tblWarNews, &TblWarNews::WarID); }

std::vector<TblWarNews> Database::getWarNews() const
{
    return sorted(rows(game().tblWarNews, above0(&TblWarNews::WarID)), &TblWarNews::PrimaryWPlayerID);
}

TblWarNews *Database::getWarNewsID(int NID) { return find(game().tblWarNews, &TblWarNews::WarID, NID); }

void Database::addGeneralNews(TblGeneralNews row) { game().tblGeneralNews.push_back(std::move(row)); }
int Database::countGeneralNews() const { return largest(game().tblGeneralNews, &TblGeneralNews::NewsID); }

std::vector<TblGeneralNews> Database::generalNewsOf(int country) const
{
    return rows(game().tblGeneralNews, is(&TblGeneralNews::NewsCountryID, country));
}

int Database::checkGeneralNews(int country) const
{
    return count(game().tblGeneralNews, is(&TblGeneralNews::NewsCountryID, country));
}

void Database::addUNResolutionData(TblUnitedNationsResolutions row)
{
    game().tblUnitedNationsResolutions.push_back(std::move(row));
}

void Database::updateUNResolutionData(TblUnitedNationsResolutions row)
{
    update(game().tblUnitedNationsResolutions, &TblUnitedNationsResolutions::resolutionID, std::move(row));
}

int Database::checkUNResolutionsTable() const
{
    return largest(game().tblUnitedNationsResolutions, &TblUnitedNationsResolutions::resolutionID);
}

TblUnitedNationsResolutions *Database::getUNResolutionData(int id)
{
    return find(game().tblUnitedNationsResolutions, &TblUnitedNationsResolutions::resolutionID, id);
}

std::vector<TblUnitedNationsResolutions> Database::getAllUNResolutionsData() const
{
    return rows(game().tblUnitedNationsResolutions, above0(&TblUnitedNationsResolutions::resolutionID));
}

int Database::checkTargetUNResolutions(int countryID) const
{
    return count(game().tblUnitedNationsResolutions, is(&TblUnitedNationsResolutions::targetID, countryID));
}

void Database::addUNVoteData(TblUnitedNationsVotes row) { game().tblUnitedNationsVotes.push_back(std::move(row)); }

int Database::getLastVotedID() const { return largest(game().tblUnitedNationsVotes, &TblUnitedNationsVotes::voteID); }

int Database::checkIfVotedToRequest(int resolutionID, int countryID) const
{
    return static_cast<int>(getUNVoteData(resolutionID, countryID).size());
}

std::vector<TblUnitedNationsVotes> Database::getUNVotingData(int id) const
{
    return sorted(rows(game().tblUnitedNationsVotes, is(&TblUnitedNationsVotes::resolutionID, id)),
                  &TblUnitedNationsVotes::voteType);
}

void Database::addPower(TblPower row) { game().tblPower.push_back(std::move(row)); }
std::vector<TblPower> Database::getPowerList() const { return reversed(game().tblPower, &TblPower::PLand); }
void Database::addRegionData(TblRegion row) { game().tblRegion.push_back(std::move(row)); }

void Database::addHotSeatMessagesData(TblHotSeatMessages row) { game().tblHotSeatMessages.push_back(std::move(row)); }

std::vector<TblHotSeatMessages> Database::getHotSeatMessagesData(int countryID) const
{
    return reversed(rows(game().tblHotSeatMessages, is(&TblHotSeatMessages::hotReceiverCountryID, countryID)),
                    &TblHotSeatMessages::hotMessageID);
}

int Database::checkHotSeatMessagesTable(int countryID) const
{
    return count(game().tblHotSeatMessages, is(&TblHotSeatMessages::hotReceiverCountryID, countryID));
}

int Database::countHotSeatMessagesTable() const
{
    return largest(game().tblHotSeatMessages, &TblHotSeatMessages::hotMessageID);
}

void Database::addHighScore(TblHighScore row) { saves.data().tblHighScore.push_back(std::move(row)), saves.Save(); }
int Database::countHighScore() const { return count(saves.data().tblHighScore, above0(&TblHighScore::HSID)); }

std::vector<TblHighScore> Database::getHighScores() const
{
    return reversed(saves.data().tblHighScore, &TblHighScore::HSID);
}

std::vector<TblTokens> &Database::getTokensData() { return saves.data().tblTokens; }
int Database::checkTokensTable() const { return static_cast<int>(saves.data().tblTokens.size()); }
void Database::emptyTokensData() { getTokensData().clear(); }
void Database::addTokensData(TblTokens row) { getTokensData().push_back(std::move(row)), saves.Save(); }
void Database::createEmptyTokensData() { addTokensData({.gameParametersAdded = 10}); }
std::vector<TblCustomScenario> &Database::getCustomScenarioData() { return saves.data().tblCustomScenario; }
int Database::checkCustomScenarioTable() const { return static_cast<int>(saves.data().tblCustomScenario.size()); }
void Database::cleanCustomScenarioTable() { getCustomScenarioData().clear(); }

void Database::addCustomScenarioData(TblCustomScenario row)
{
    getCustomScenarioData().push_back(std::move(row)), saves.Save();
}

void Database::forgetPower() { game().tblPower.clear(); }
int Database::verifyIfHaveBackup() const { return static_cast<int>(saves.data().backupGameState.tblCountry.size()); }

TblSandbox *Database::getSandboxData()
{
    const auto found = std::ranges::find_if(game().tblSandbox, above0(&TblSandbox::sandID));
    return found == game().tblSandbox.end() ? nullptr : &*found;
}

bool Database::updateSandBoxData(TblSandbox row)
{
    const bool replaced = update(game().tblSandbox, &TblSandbox::sandID, std::move(row));
    if (replaced)
        saves.Save();
    return replaced;
}

void Database::DeletePendingPoWNews(int countryA, int countryB)
{
    const auto theirs =
        between(&TblRelationsNews::PrimaryRPlayerID, &TblRelationsNews::TargetRPlayerID, countryA, countryB);
    std::erase_if(game().tblRelationsNews, [&](const TblRelationsNews &row) {
        return theirs(row) &&
               (row.RelationsOP == action::exchangePrisoners || row.RelationsOP == action::ransomPrisoners) &&
               row.RelationsData[1] == 1;
    });
}

int Database::countAttackNews(int attacker, int target) const
{
    return count(game().tblWarNews, [=](const TblWarNews &row) {
        return row.WarType != operation::fullScaleBattle && row.PrimaryWPlayerID == attacker &&
               row.TargetWPlayerID == target;
    });
}

int Database::countTotalWarNews(int a, int b) const
{
    const auto theirs = between(&TblWarNews::PrimaryWPlayerID, &TblWarNews::TargetWPlayerID, a, b);
    return count(game().tblWarNews,
                 [=](const TblWarNews &row) { return row.WarType == operation::fullScaleBattle && theirs(row); });
}

int Database::checkSentUNResolutions(int countryID) const
{
    return count(game().tblUnitedNationsResolutions,
                 [=](const auto &row) { return row.senderID == countryID && row.resolutionStatus == 0; });
}

std::vector<TblUnitedNationsResolutions> Database::inForce(int resolutionType) const
{
    return rows(game().tblUnitedNationsResolutions,
                [=](const auto &row) { return row.resolutionType == resolutionType && row.resolutionStatus == 1; });
}

int Database::checkIfTargetHaveUNResolution(int countryID, int resolutionType) const
{
    return count(inForce(resolutionType), is(&TblUnitedNationsResolutions::targetID, countryID));
}

int Database::getRandomTargetCountryByUNResolutionType(int resolutionType) const
{
    const auto resolutions = inForce(resolutionType);
    if (resolutions.empty())
        return 0;
    return resolutions[static_cast<std::size_t>(drawBetween(0, static_cast<i64>(resolutions.size()) - 1))].targetID;
}

void Database::deleteRequestFromUN(int resolutionID)
{
    std::erase_if(game().tblUnitedNationsResolutions, is(&TblUnitedNationsResolutions::resolutionID, resolutionID));
    std::erase_if(game().tblUnitedNationsVotes, is(&TblUnitedNationsVotes::resolutionID, resolutionID));
}

void Database::deleteAllFromUN()
{
    game().tblUnitedNationsResolutions.clear();
    game().tblUnitedNationsVotes.clear();
}

std::vector<TblUnitedNationsVotes> Database::getUNVoteData(int resolutionID, int countryID) const
{
    return rows(game().tblUnitedNationsVotes,
                [=](const auto &row) { return row.resolutionID == resolutionID && row.countryID == countryID; });
}

static auto ofPair(int holder, int origin)
{
    return [=](const TblPoW &row) { return row.countryPOWHolderID == holder && row.countryPOWOriginID == origin; };
}

void Database::UpdatePoW(int holder, int origin, int amount)
{
    auto &table = game().tblPoW;
    const auto found = std::ranges::find_if(table, ofPair(holder, origin));
    if (found == table.end() && amount >= 1)
        table.push_back({holder, origin, amount});
    else if (found != table.end() && amount < 1)
        table.erase(found);
    else if (found != table.end())
        found->countPOW = amount;
}

int Database::GetPoWCount(int holder, int origin) const
{
    const auto found = std::ranges::find_if(game().tblPoW, ofPair(holder, origin));
    return found == game().tblPoW.end() ? 0 : found->countPOW;
}

std::vector<TblPoW> Database::GetRecordsByHolder(int holder) const
{
    return rows(game().tblPoW, [=](const TblPoW &row) { return row.countryPOWHolderID == holder && row.countPOW > 0; });
}

std::vector<TblPoW> Database::GetRecordsByOrigin(int origin) const
{
    return rows(game().tblPoW, [=](const TblPoW &row) { return row.countryPOWOriginID == origin && row.countPOW > 0; });
}

void Database::RemovePoW(int holder, int origin) { std::erase_if(game().tblPoW, ofPair(holder, origin)); }

int Database::countRegionCountries(int regionID, int countryID) const
{
    return count(game().tblRegion,
                 [=](const TblRegion &row) { return row.regionID == regionID && row.countryID == countryID; });
}

int Database::CheckRecordedHighScore(TblHighScore result) const
{
    return count(saves.data().tblHighScore, [&](const TblHighScore &row) {
        result.HSID = row.HSID;
        return row == result;
    });
}

void Database::updateTokensData(TblTokens row)
{
    if (!update(getTokensData(), &TblTokens::UserID, std::move(row))) {
        emptyTokensData();
        createEmptyTokensData();
        return;
    }
    saves.Save();
}

void Database::updateCustomScenarioData(TblCustomScenario row)
{
    auto &table = getCustomScenarioData();
    TblCustomScenario *stored = find(table, &TblCustomScenario::User, row.User);
    if (!stored)
        stored = table.empty() ? &table.emplace_back() : &table.front();
    *stored = std::move(row);
    saves.Save();
}

void Database::freshOperations()
{
    game().tblSpyOP.clear();
    game().tblWarOP.clear();
    game().tblRelationsActions.clear();
    for (int id = 0; id <= countries; ++id) {
        addSpyOP({id, {}});
        addWarOP({id, {}});
        addRelationsActions({id, {}});
    }
}

void Database::beginMonth()
{
    game().tblEconomyNews.clear();
    game().tblRelationsNews.clear();
    game().tblSpyNews.clear();
    game().tblWarNews.clear();
    game().tblGeneralNews.clear();
    game().tblPower.clear();
    game().tblLosers.clear();
    freshOperations();
    saves.Save();
}

void Database::forgetOperations()
{
    freshOperations();
    saves.Save();
}

void Database::forgetNewsOf(int turnNumber)
{
    std::erase_if(game().tblEconomyNews, is(&TblEconomyNews::EconomyTurnNumber, turnNumber));
    std::erase_if(game().tblRelationsNews, is(&TblRelationsNews::RelationsTurnNumber, turnNumber));
    std::erase_if(game().tblSpyNews, is(&TblSpyNews::SpyTurnNumber, turnNumber));
    std::erase_if(game().tblWarNews, is(&TblWarNews::WarTurnNumber, turnNumber));
    std::erase_if(game().tblGeneralNews, is(&TblGeneralNews::NewsTurnNumber, turnNumber));
}

void Database::emptyPlayersData()
{
    GameStateData kept;
    kept.tblSandbox = std::move(game().tblSandbox);
    moveOnlineLists(game(), kept);
    game() = std::move(kept);
}

void Database::copyDataToBackupTables()
{
    saves.data().backupGameState = deepCopy(game());
    saves.Save();
}

void Database::loadDataFromBackupTables()
{
    if (verifyIfHaveBackup() == 0)
        return;
    game() = deepCopy(saves.data().backupGameState);
    saves.dropGameAside();
    saves.Save();
}

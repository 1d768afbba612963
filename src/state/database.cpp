#include "state/database.h"

#include "platform/random.h"

using namespace query;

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
        return theirs(row) && (row.RelationsOP == 41 || row.RelationsOP == 42) && row.RelationsData[1] == 1;
    });
}

int Database::countAttackNews(int attacker, int target)
{
    return count(game().tblWarNews, [=](const TblWarNews &row) {
        return row.WarType != 100 && row.PrimaryWPlayerID == attacker && row.TargetWPlayerID == target;
    });
}

int Database::countTotalWarNews(int a, int b)
{
    const auto theirs = between(&TblWarNews::PrimaryWPlayerID, &TblWarNews::TargetWPlayerID, a, b);
    return count(game().tblWarNews, [=](const TblWarNews &row) { return row.WarType == 100 && theirs(row); });
}

std::vector<TblUnitedNationsResolutions> Database::getUNResolutionNumber(int senderID, int targetID)
{
    return rows(game().tblUnitedNationsResolutions,
                [=](const auto &row) { return row.senderID == senderID && row.targetID == targetID; });
}

int Database::checkUNResolutionsIfVote()
{
    return count(game().tblUnitedNationsResolutions, [](const auto &row) {
        return row.resolutionYes == 0 && row.resolutionNo == 0 && row.resolutionAbstain == 0;
    });
}

int Database::checkSentUNResolutions(int countryID)
{
    return count(game().tblUnitedNationsResolutions,
                 [=](const auto &row) { return row.senderID == countryID && row.resolutionStatus == 0; });
}

std::vector<TblUnitedNationsResolutions> Database::inForce(int resolutionType)
{
    return rows(game().tblUnitedNationsResolutions,
                [=](const auto &row) { return row.resolutionType == resolutionType && row.resolutionStatus == 1; });
}

int Database::checkIfTargetHaveUNResolution(int countryID, int resolutionType)
{
    return count(inForce(resolutionType), is(&TblUnitedNationsResolutions::targetID, countryID));
}

int Database::getRandomTargetCountryByUNResolutionType(int resolutionType)
{
    const auto resolutions = inForce(resolutionType);
    if (resolutions.empty())
        return 0;
    return resolutions[static_cast<std::size_t>(generateRandNum(0, static_cast<i64>(resolutions.size()) - 1))].targetID;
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

std::vector<TblUnitedNationsVotes> Database::getUNVoteData(int resolutionID, int countryID)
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

int Database::GetPoWCount(int holder, int origin)
{
    const auto found = std::ranges::find_if(game().tblPoW, ofPair(holder, origin));
    return found == game().tblPoW.end() ? 0 : found->countPOW;
}

std::vector<TblPoW> Database::GetRecordsByHolder(int holder)
{
    return rows(game().tblPoW, [=](const TblPoW &row) { return row.countryPOWHolderID == holder && row.countPOW > 0; });
}

std::vector<TblPoW> Database::GetRecordsByOrigin(int origin)
{
    return rows(game().tblPoW, [=](const TblPoW &row) { return row.countryPOWOriginID == origin && row.countPOW > 0; });
}

void Database::RemovePoW(int holder, int origin) { std::erase_if(game().tblPoW, ofPair(holder, origin)); }

int Database::countRegionCountries(int regionID, int countryID)
{
    return count(game().tblRegion,
                 [=](const TblRegion &row) { return row.regionID == regionID && row.countryID == countryID; });
}

int Database::CheckRecordedHighScore(TblHighScore result)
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

void Database::readyPassTurn()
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

void Database::readyPassTurnMultiplayer1()
{
    freshOperations();
    saves.Save();
}

void Database::readyPassTurnMultiplayer2(int turnNumber)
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
    GameStateData &running = game();
    std::swap(kept.tblSandbox, running.tblSandbox);
    std::swap(kept.tblMultiplayerFriends, running.tblMultiplayerFriends);
    std::swap(kept.tblMultiplayerHistory, running.tblMultiplayerHistory);
    std::swap(kept.tblMultiplayerMessages, running.tblMultiplayerMessages);
    std::swap(kept.tblMultiplayerPlayersList, running.tblMultiplayerPlayersList);
    std::swap(kept.tblMultiplayerWorlds, running.tblMultiplayerWorlds);
    running = std::move(kept);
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

#include "state/world.h"

// Rows with a value per country

void World::storeInvasions(int country, const PerCountry<int> &invasions)
{
    if (country > 0)
        db.updateInvadeData({country, CountryCells(invasions)});
}

void World::updateBordersDataAfterWar(int country, const BorderRow &borders)
{
    if (country > 0)
        db.updateBorders({country, borders.cells()});
}

// News

void World::addEconomyNews(int country, int type, int unitType, int totalPrice, int unitsBought, int supplier)
{
    if (country > 0)
        db.addEconomyNews(
            {db.countEconomyNews() + 1, country, type, unitType, totalPrice, unitsBought, supplier, actualTurnNumber});
}

void World::addSpyNews(int attacker, int defender, int mission, int result, std::string data)
{
    if (attacker > 0)
        db.addSpyNews({db.countSpyNews() + 1, attacker, defender, mission, result, std::move(data), actualTurnNumber});
}

void World::addWarNews(int attacker, int defender, int type, int win, int status, Cells<i64> data)
{
    if (attacker > 0)
        db.addWarNews(
            {db.countWarNews() + 1, attacker, defender, type, win, status, std::move(data), actualTurnNumber});
}

void World::addDiplomacyNews(int country, int target, int action, int relationBefore, Cells<int> data)
{
    if (country > 0)
        db.addRelationsNews(
            {db.countRelationsNews() + 1, country, target, action, relationBefore, std::move(data), actualTurnNumber});
}

void World::addGeneralNews(int country, int type, int data)
{
    if (country > 0)
        db.addGeneralNews({db.countGeneralNews() + 1, country, type, data, actualTurnNumber});
}

void World::addPowerData(int country, int land, i64 civilians, i64 rebels, int conquered)
{
    if (country > 0)
        db.addPower({country, land, civilians, rebels, conquered});
}

// Players of one device

void World::getTblHotSeatPlayersData()
{
    const TblHotSeatPlayers *row = db.getHotSeatPlayersData();
    if (!row)
        return;
    // In a damaged row anything may stand; there is always a slot whose turn it is.
    playersPlaying = std::clamp(row->playersPlaying, 1, countrySelect.count);
    playerTurn = row->playerTurn >= 1 && row->playerTurn <= playersPlaying ? row->playerTurn : 1;
    gameTurnNumber = row->gameTurnNumber;
    gameTurnTime = row->gameTurnTime;
    gamePlayTime = row->gamePlayTime;
    for (int slot = 1; slot <= countrySelect.count; ++slot) {
        countrySelect[slot] = row->slots[slot].playerCountry;
        playerStatus[slot] = row->slots[slot].playerStatus;
        playerScore[slot] = row->slots[slot].playerScore;
    }
}

TblHotSeatPlayers World::hotSeatRow() const
{
    TblHotSeatPlayers row{1, playersPlaying, playerTurn, gameTurnNumber, gameTurnTime, gamePlayTime, {}};
    for (int slot = 1; slot <= countrySelect.count; ++slot)
        row.slots[slot] = {countrySelect[slot], playerStatus[slot], playerScore[slot]};
    return row;
}

// The game's own settings

TblSandbox World::sandboxRow() const
{
    TblSandbox row{1, Cells<int>::zeros(16)};
    for (int number = 1; number <= custom.count; ++number)
        row.sandData.set(number - 1, custom[number]);
    return row;
}

void World::getSandboxInformation()
{
    custom = {};
    const TblSandbox *row = db.getSandboxData();
    if (row && row->sandData.size() >= 14)
        for (int number = 1; number <= custom.count; ++number)
            custom[number] = row->sandData[number - 1];
    ufoCountryID = custom[setting::invader];
}

void World::updateSandBoxInformation()
{
    if (!db.updateSandBoxData(sandboxRow()))
        resetCustomParameters();
}

void World::resetCustomParameters()
{
    custom = {};
    db.deleteSandbox();
    addSandBoxInformation();
    saves.Save();
}

// United Nations

int World::addResolution(TblUnitedNationsResolutions row)
{
    row.resolutionID = db.checkUNResolutionsTable() + 1;
    db.addUNResolutionData(row);
    return row.resolutionID;
}

void World::addUNVoteData(int resolution, int country, int vote, int bribe, int bribeFrom)
{
    db.addUNVoteData({db.getLastVotedID() + 1, resolution, country, vote, bribe, bribeFrom});
}

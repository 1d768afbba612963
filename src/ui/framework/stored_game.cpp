#include "ui/framework/stored_game.h"

#include "rules/game_end.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/rows.h"

#include <algorithm>
#include <utility>

static void forgetPlayers(Vantor_Handler &h)
{
    h.playersJoined = h.AIPlayersSelect = h.playersPlaying = 0;
    h.playerTurn = h.gameTurnNumber = h.gameTurnTime = 0;
    h.countrySelect = h.playerStatus = h.playerScore = {};
}

void beginSetup(Game &game, int kind)
{
    Vantor_Handler &h = game.handler;
    game.saves.setGameAside();
    h.getTokensInformation();
    h.typeOfGamePlaying = kind;
    h.selectedCountryDone = h.selectedModeDone = h.selectedDifficultyDone = 0;
    h.gameScenario = h.ufoCountryID = h.customScenarioChange = h.customScenarioSet = 0;
    h.customScenarioReset();
    forgetPlayers(h);
    h.resetCustomParameters();
    h.db.emptyPlayersData();
    h.updateTokensInformation(); // the setup reads the scenario there
}

void prepareStoredGame(Vantor_Handler &h)
{
    h.getTokensInformation();
    h.getSandboxInformation();
}

bool canContinueAlone(Vantor_Handler &h)
{
    if (h.db.verifyPlayingGame() < 1 || h.db.checkHotSeatPlayersTable() > 0)
        return false;
    prepareStoredGame(h);
    const Country player = countryIn(h.db.getPlayingPlayerData(1));
    return h.custom[setting::endSeen] == 0 || endOfGame(h, player).status == outcome::none;
}

static bool canContinueTogether(Vantor_Handler &h)
{
    if (h.db.verifyPlayingGame() < 1 || h.db.checkHotSeatPlayersTable() < 1)
        return false;
    prepareStoredGame(h);
    return hotSeatGoesOn(h) || (hotSeatHas(h, outcome::won) && h.custom[setting::endSeen] == 0);
}

bool hasUnfinishedGame(Vantor_Handler &h) { return canContinueAlone(h) || canContinueTogether(h); }

std::string nameOf(const GameStateData &game)
{
    std::vector<int> players;
    i64 month = 0;
    for (int slot = 1; slot <= 8; ++slot) {
        const auto row = std::ranges::find(game.tblCountry, slot, &TblCountry::IsPlayer);
        if (row == game.tblCountry.end())
            continue;
        players.push_back(row->PlayerID);
        month = row->PlayerData[cell::TurnPass];
    }
    return players.empty() ? "" : Map::CountryTexts(players) + ", " + showGameDate(static_cast<int>(month));
}

/// Where the settings of a kept game hold its scenario: one more than its number, as older ones have 0 there.
static constexpr int scenarioCell = setting::storedScenario - 1;

bool keepGame(Vantor_Handler &h)
{
    if (h.db.checkForSandbox() == 0)
        h.addSandBoxInformation();
    GameStateData &kept = h.saves.data().backupGameState;
    GameStateData before = std::move(kept);
    h.db.copyDataToBackupTables();
    for (TblSandbox &row : kept.tblSandbox)
        row.sandData.set(scenarioCell, h.gameScenario + 1);
    const bool isStored = h.saves.Save();
    if (!isStored)
        kept = std::move(before);
    return isStored;
}

void loadKeptGame(Vantor_Handler &h)
{
    h.db.loadDataFromBackupTables();
    prepareStoredGame(h);
    if (const int kept = std::exchange(h.custom[setting::storedScenario], 0); kept > 0)
        h.gameScenario = kept - 1;
    h.updateSandBoxInformation();
    h.updateTokensInformation();
    h.hasPurchasedWeaponsThisTurn = false;
}

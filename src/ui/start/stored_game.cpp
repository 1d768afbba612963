#include "ui/start/stored_game.h"

#include <algorithm>

void resetMultiplayerData(Vantor_Handler &h)
{
    h.selectedDifficultyDone = h.playersJoined = h.AIPlayersSelect = h.playersPlaying = 0;
    h.playerTurn = h.gameTurnNumber = h.gameTurnTime = 0;
    h.countrySelect = h.playerStatus = h.playerScore = {};
}

void clearForNewGame(Vantor_Handler &h)
{
    resetMultiplayerData(h);
    h.resetCustomParameters();
    h.db.emptyPlayersData();
}

void prepareStoredGame(Vantor_Handler &h)
{
    h.getTokensInformation();
    h.getSandboxInformation();
}

/// The settings as they were at the manual save, if it was made since the program started. The tenth cell
/// holds the scenario.
static void takeBackupSettings(Vantor_Handler &h)
{
    if (std::ranges::none_of(h.customBackup.values, [](int value) { return value >= 1; }))
        return;
    const int tenth = h.custom[10];
    h.custom = h.customBackup;
    h.custom[10] = tenth;
    h.gameScenario = h.customBackup[10];
    h.ufoCountryID = h.custom[11];
    // Menus and the next run of the program read the scenario from the account. The settings are saved with it.
    const SaveManager::Held later(h.saves);
    h.updateTokensInformation();
}

void loadManualSave(Vantor_Handler &h)
{
    h.db.loadDataFromBackupTables();
    prepareStoredGame(h);
    takeBackupSettings(h);
    h.updateSandBoxInformation();
    h.loadActivated = true;
}

#include "ui/setup/popSinglePlayerContinue.h"

#include "ui/setup/stored_game.h"

void popSinglePlayerContinue::clickYes() {
    StopSound();
    // Played alone, the other humans of a hot-seat game would be left to the computer.
    if (h.db.checkHotSeatPlayersTable() >= 1)
        return open(To::showGameMultiplayerLobby);
    prepareStoredGame(h);
    open(To::popEnterGameMessage);
}

void popSinglePlayerContinue::clickNo() {
    h.typeOfGamePlaying = h.selectScreenForCountryID = 1;
    h.gameScenario = h.selectedModeDone = 0;
    clearForNewGame(h);
    game.saves.Save();
    StopSound();
    open(To::showGameStartNewSinglePlayer);
}

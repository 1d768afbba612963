#include "ui/start/popSinglePlayerContinue.h"

#include "ui/start/stored_game.h"

void popSinglePlayerContinue::clickYes()
{
    StopSound();
    prepareStoredGame(h);
    // Played alone, the other humans of a hot-seat game would be left to the computer.
    open(h.db.checkHotSeatPlayersTable() >= 1 ? To::showGameMultiplayerLobby : To::popEnterGameMessage);
}

void popSinglePlayerContinue::clickNo()
{
    h.typeOfGamePlaying = h.selectScreenForCountryID = 1;
    h.gameScenario = h.selectedModeDone = 0;
    clearForNewGame(h);
    game.saves.Save();
    StopSound();
    open(To::showGameStartNewSinglePlayer);
}

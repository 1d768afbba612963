#include "ui/start/popSinglePlayerContinue.h"

#include "ui/start/stored_game.h"

void popSinglePlayerContinue::clickYes()
{
    StopSound();
    prepareStoredGame(h);
    open(storedGame());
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

#include "ui/start/popSinglePlayerContinue.h"

#include "ui/framework/stored_game.h"

void popSinglePlayerContinue::clickYes()
{
    StopSound();
    goOn();
}

void popSinglePlayerContinue::clickNo()
{
    beginSetup(game, gameKind::singlePlayer);
    leaveFor(To::showGameStartNewSinglePlayer);
}

#include "ui/start/popSinglePlayerContinue.h"

#include "ui/framework/stored_game.h"

void popSinglePlayerContinue::clickYes()
{
    StopSound();
    goOn();
}

void popSinglePlayerContinue::clickNo()
{
    StopSound();
    beginSetup(game, gameKind::singlePlayer);
    open(To::showGameStartNewSinglePlayer);
}

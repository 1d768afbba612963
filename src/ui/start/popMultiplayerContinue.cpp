#include "ui/start/popMultiplayerContinue.h"

#include "ui/framework/stored_game.h"

void popMultiplayerContinue::redrawMessage(const Texts &texts)
{
    ContinuePrompt::redrawMessage(texts);
    // Whoever wants to play with others didn't mean the game that he plays alone.
    answerYes.show(storedGame() == To::showGameMultiplayerLobby);
}

void popMultiplayerContinue::clickYes()
{
    // A game that was left before its world was built has players but no countries.
    if (h.db.verifyPlayingGame() < 1)
        return clickNo();
    goOn();
}

void popMultiplayerContinue::clickNo()
{
    beginSetup(game, gameKind::hotSeat);
    open(To::showGameStartNewMultiplayer);
}

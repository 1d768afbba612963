#pragma once

#include "turn/new_game.h"
#include "ui/framework/waiting_screen.h"

/// Builds the world of a new game.
class showGameStartNewLoading : public WaitingScreen {
    Q_OBJECT
public:
    explicit showGameStartNewLoading(Game &runningGame) : WaitingScreen(runningGame, newGameDone) {}

protected:
    void activated() override;
    void openNextScreen() override;

private:
    Task buildWorld();
    Task handToServer();
    void giveUp(int answer);
};

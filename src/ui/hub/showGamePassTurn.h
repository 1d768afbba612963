#pragma once

#include "ui/framework/waiting_screen.h"

/// The month passes: hands the turn on and, after the last human, moves the world.
class showGamePassTurn : public WaitingScreen {
    Q_OBJECT
public:
    explicit showGamePassTurn(Game &runningGame);

protected:
    void activated() override;
    void openNextScreen() override;

private:
    Task passMonth();
    void redirectToNewsScreen();
};

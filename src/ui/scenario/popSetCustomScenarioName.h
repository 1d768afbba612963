#pragma once

#include "ui/framework/pop_up.h"

/// Names the scenario and keeps it in the chosen slot. The way leads on to the setup of the game.
class popSetCustomScenarioName : public PopUp {
    Q_OBJECT
public:
    explicit popSetCustomScenarioName(Game &runningGame) : PopUp(runningGame)
    {
        input.show();
        input.setLongest(40);
    }

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override;
    void goBack() override { open(To::showGameCustomScenarioMain); }
};

#pragma once

#include "ui/start/continue_prompt.h"

class popSinglePlayerContinue : public ContinuePrompt {
    Q_OBJECT
public:
    explicit popSinglePlayerContinue(Game &runningGame) : ContinuePrompt(runningGame, Text::single_player) {}

protected:
    void clickYes() override;
    void clickNo() override;
};

#pragma once

#include "ui/start/continue_prompt.h"

class popMultiplayerContinue : public ContinuePrompt {
    Q_OBJECT
public:
    explicit popMultiplayerContinue(Game &runningGame) : ContinuePrompt(runningGame, Text::multiplayer) {}
    const Button *keyboardStart() const override { return answerYes.isVisible() ? nullptr : &back; }

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override;
    void clickNo() override;
};

#pragma once

#include "ui/framework/pop_up.h"

/// Asks for patience. Its texts follow every change of the language, whoever it comes from.
class showGameLoading : public PopUp {
    Q_OBJECT
public:
    explicit showGameLoading(Game &runningGame) : PopUp(runningGame) { redrawsAlways = true; }

protected:
    void redrawMessage(const Texts &texts) override
    {
        title = texts[Text::reload];
        popMessage = texts[Text::please_wait];
    }
    void goBack() override { open(To::showGameStartScreen); }
};

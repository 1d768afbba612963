#pragma once

#include "ui/framework/pop_up.h"

/// Repairs the running game while it is drawn, and goes on to it.
class popFixGameData : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { backKey(); }
    void clickNo() override { backKey(); }
    void goBack() override { open(To::showGameSettings); }
};

#pragma once

#include "ui/framework/pop_up.h"

/// Repairs the running game and goes on to it; stays open when nobody plays.
class popFixGameData : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void activated() override;
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { backKey(); }
    void clickNo() override { backKey(); }
    void goBack() override { open(To::showGameSettings); }
};

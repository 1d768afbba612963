#pragma once

#include "ui/framework/pop_up.h"

/// Asks first, then repairs the running game and goes on to it: the player's forces come home.
class popFixGameData : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override;
    void goBack() override { open(To::showGameSettings); }
};

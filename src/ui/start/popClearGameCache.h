#pragma once

#include "ui/framework/pop_up.h"

/// Deletes the running game, the player's own scenarios and the account's data on this device.
class popClearGameCache : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void redrawMessage(const Texts &texts) override;
    void clickYes() override;
    void goBack() override { open(To::showGameSettings); }
};

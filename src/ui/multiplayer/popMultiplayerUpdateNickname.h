#pragma once

#include "ui/framework/pop_up.h"

/// Gives the player another name.
class popMultiplayerUpdateNickname : public PopUp {
    Q_OBJECT
public:
    explicit popMultiplayerUpdateNickname(Game &runningGame) : PopUp(runningGame)
    {
        input.show();
        input.setLongest(20);
    }

protected:
    void activated() override;
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { start(UpdateData()); }
    void check() override;
    void goBack() override { open(To::showGameMultiplayerOnlineSettings); }

private:
    Task UpdateData();

    std::string message;
    std::optional<std::string> refusedName;
};

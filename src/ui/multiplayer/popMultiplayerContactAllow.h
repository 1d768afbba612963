#pragma once

#include "ui/framework/pop_up.h"

/// Takes the e-mail address for notifications.
class popMultiplayerContactAllow : public PopUp {
    Q_OBJECT
public:
    explicit popMultiplayerContactAllow(Game &runningGame) : PopUp(runningGame) { input.show(); }

protected:
    void activated() override;
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { start(UpdateData()); }
    void goBack() override { open(To::menuSelectMultiplayerNotifications); }

private:
    Task UpdateData();
    int &sent();

    std::string message;
};

#pragma once

#include "ui/framework/screen.h"

/// What the player wants of his account.
enum class ConnectType { link, load, askForCode, sendCode };

/// Links the profile to an e-mail address, loads the one that is linked to it, or helps who has forgotten his password.
/// Passwords are forgotten as soon as they are sent.
class popConnectUser : public Screen {
    Q_OBJECT
    NAME_IN_QML(ConnectUser)
    CONTROL(Label, messageAccount)
    CONTROL(Input, email)
    CONTROL(Input, password)
    CONTROL(Input, code)
    BUTTON(Button, connect, start(ConnectData()))
public:
    explicit popConnectUser(Game &runningGame);

    ConnectType connectType = ConnectType::link; ///< set by whoever opens the pop-up

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameMultiplayerOnlineSettings); }
    void goBackButton() override { goBack(); }

private:
    Task ConnectData();
    Answer request();

    std::string message, linkedEmail;
};

#pragma once

#include "ui/framework/option_menu.h"

/// When the server shall write to the player, and to which address.
class menuSelectMultiplayerNotifications : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

    int addressesSent = 0; ///< in this visit from the settings

protected:
    void activated() override;
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameMultiplayerOnlineSettings); }

private:
    void selectedNotificationOption(int option);
    /// Waits for an answer, with the options at rest; then marks what can be done once a visit only.
    Task ask(Answer request, bool *onceAVisit = nullptr, int lastSuccess = 1);

    bool isWaiting = false, hasAskedAgain = false, hasReloaded = false;
};

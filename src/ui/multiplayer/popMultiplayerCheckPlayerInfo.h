#pragma once

#include "ui/framework/screen.h"

/// The card of another player, h.card. Leads back to the page that it was opened from.
class popMultiplayerCheckPlayerInfo : public Screen {
    Q_OBJECT
    NAME_IN_QML(PlayerCard)
    CONTROL(List, popMessage)
    BUTTON(Button, help, describe(subject::onlinePlayer, 0))
    BUTTON(Button, sendFriendRequest, start(sendFriendship()))
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(home); }
    void goBackButton() override { goBack(); }

private:
    Task sendFriendship();

    To home = To::showGameMultiplayerOnlineCountriesSelect;
};

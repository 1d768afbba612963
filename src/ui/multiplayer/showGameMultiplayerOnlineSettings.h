#pragma once

#include "ui/framework/screen.h"

/// The player as the others see him, and what he can set of it.
class showGameMultiplayerOnlineSettings : public Screen {
    Q_OBJECT
    NAME_IN_QML(OnlineSettings)
    CONTROL(List, profile)
    CONTROL(List, options)
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameStartMultiPlayerOnlineScreen); }

private:
    /// A match that the player has left ends without him, and others accept his friendship.
    Task reloadProfile();
    Row way(const std::string &name, const char *picture, To target);
};

#pragma once

#include "ui/framework/option_menu.h"

/// Ties the profile to an e-mail address, so that it can be had on another device.
class menuConnectAccount : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameMultiplayerOnlineSettings); }
};

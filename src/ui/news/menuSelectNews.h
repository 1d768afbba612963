#pragma once

#include "ui/framework/option_menu.h"

/// The kinds of news, and the briefing once more.
class menuSelectNews : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameMainScreen); }
    void goBackButton() override { leaveFor(To::popEnterGameMessage); }
};

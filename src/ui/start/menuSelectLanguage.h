#pragma once

#include "ui/framework/option_menu.h"

/// The languages of the game.
class menuSelectLanguage : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void check() override;
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameStartScreen); }

private:
    void selectedLanguage(int language);
};

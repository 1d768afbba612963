#pragma once

#include "ui/framework/option_menu.h"

/// What is paid for a vote, by the civilians of the country that sells it.
class menuUnitedNationsBribeCiv : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameUnitedNations); }

private:
    void selectUNBribeCiv(int rate);
};

#pragma once

#include "ui/framework/option_menu.h"

/// How much is set aside to buy votes: by the sender of a resolution or, with addBribe, by its target against it.
class menuUnitedNationsBribePool : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameUnitedNations); }

private:
    void selectUNBribePool(int money);
    void selectNoBribe();
};

#pragma once

#include "ui/framework/option_menu.h"

/// How many units of a type to buy from a supplier.
class menuBuyWeaponsFromSupplier : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameBuyWeaponsSupplier); }

private:
    void totalBuyClicked(int units);
};

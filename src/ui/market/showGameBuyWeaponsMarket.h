#pragma once

#include "ui/framework/screen.h"

/// The foreign suppliers, each with its answer.
class showGameBuyWeaponsMarket : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameBuyWeaponsMarket)
    CONTROL(Label, cutOff)
    CONTROL(List, suppliers)
public:
    using Screen::Screen;

protected:
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }
    void goBackButton() override { leaveFor(To::showGameBuyWeapons); }

private:
    Row supplierRow(int supplier);
    void selectWeaponSupplier(int supplierID);
};

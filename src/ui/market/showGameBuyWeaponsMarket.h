#pragma once

#include "ui/framework/screen.h"

/// The foreign suppliers, each with its answer.
class showGameBuyWeaponsMarket : public Screen {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameBuyWeaponsMarket)
    CONTROL(Image, icon)
    CONTROL(Label, title)
    CONTROL(Label, money)
    CONTROL(List, suppliers)
    BUTTON(WayBack, back, leaveFor(To::showGameBuyWeapons))
    BUTTON(WayBack, menu, backKey())
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    Row supplierRow(int supplier);
    void selectWeaponSupplier(int supplierID);
};

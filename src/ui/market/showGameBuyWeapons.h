#pragma once

#include "ui/framework/screen.h"

/// What the country has, and the three ways to buy more.
class showGameBuyWeapons : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameBuyWeapons)
    CONTROL(Label, research)
    CONTROL(List, doors)
    CONTROL(List, holdings)
    CONTROL(List, warheads)
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    std::vector<Row> waysToBuy(const Texts &texts);
    void showSupplier(int supplier);
    void showMilitaryMarket();
};

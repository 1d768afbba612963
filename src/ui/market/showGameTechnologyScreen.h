#pragma once

#include "ui/framework/screen.h"

/// What money can teach a country: each field with what it brings, its level and the price of the chosen quantity.
class showGameTechnologyScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameTechnologyScreen)
    CONTROL(Button, jump)
    CONTROL(List, columns)
    CONTROL(List, technologies)
    BUTTON(Button, technologyBuyQuantity, leaveFor(To::menuTechnologyQuantityBuy))
public:
    using Screen::Screen;
    const Button *keyboardStart() const override { return &menu; }

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameMainScreen); }

private:
    Row technologyRow(const Texts &texts, int item);
    void buyTechnology(int item);

    bool updateScreen = false;
    bool loadImproveRelations = false;
};

#pragma once

#include "ui/framework/option_menu.h"

/// How many missiles a strike takes: round numbers, and all there are.
class menuSelectQuantityBallistic : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void created() override { h.selectedQuantity = 0; }
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameWarRoom); }

private:
    void selectHowManyToLaunch(int missiles);
};

#pragma once

#include "ui/framework/option_menu.h"

/// Which countries the diplomacy list shall show.
class menuSelectRegionScreen : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(opener); }
    void goBackToScreen() override { backKey(); }

private:
    void selectedView(int diplomacyTypeShow);
};

#pragma once

#include "ui/framework/option_menu.h"

/// Which countries a list shall show.
class menuSelectRegionScreen : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override;
    void goBackToScreen() override;

private:
    void selectedRegion(int region);
    /// The list that asked.
    void reopenList();
};

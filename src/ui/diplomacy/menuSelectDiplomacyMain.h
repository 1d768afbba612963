#pragma once

#include "ui/framework/option_menu.h"

/// Which countries the list of relations shall show, and the declarations of war on many at once.
class menuSelectDiplomacyMain : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void activated() override;
    void check() override;
    void redrawOptions(const Texts &texts) override;
    void goBackToScreen() override { backKey(); }
    void goBack() override { open(To::showGameDiplomacy); }

private:
    Row warOption(const Texts &texts, int action);
    void showFiltered(int diplomacyTypeShow);
    void declareWars(int action);
};

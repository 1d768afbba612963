#pragma once

#include "ui/framework/option_menu.h"

/// What spies can be sent for, and its price.
class menuSelectSpyMission : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameSpyCenter); }

private:
    void selectSpyMission(int mission);
};

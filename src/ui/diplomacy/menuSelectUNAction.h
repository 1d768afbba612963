#pragma once

#include "ui/framework/option_menu.h"

/// What a resolution asks for. Each kind has its own targets, so the one chosen before is forgotten.
class menuSelectUNAction : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void activated() override;
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameUnitedNations); }

private:
    int possibleTargets(int type);
    void selectUNAction(int type);
};

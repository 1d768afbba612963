#pragma once

#include "ui/framework/option_menu.h"

/// The ten places that a scenario can be kept in: to save it into one, or to load what is there.
class SlotMenu : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGameCustomScenarioMain); }

private:
    bool isForLoading() const { return name() == To::menuSelectCustomScenarioLoad; }
    void select(int slot);
};

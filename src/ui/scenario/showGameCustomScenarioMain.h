#pragma once

#include "ui/framework/screen.h"

/// The scenario as a whole: who stands together and who against whom, and the ways to change, keep and play it.
class showGameCustomScenarioMain : public Screen {
    Q_OBJECT
    NAME_IN_QML(CustomScenarioMain)
    CONTROL(List, worldAlliances)
    CONTROL(List, worldRelations)
    BUTTON(Button, saveScenario, saveCustomScenario())
    BUTTON(Button, loadScenario, openMenu(To::menuSelectCustomScenarioLoad))
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override;

private:
    bool isBegun() const;
    void redrawAlliances(const Texts &texts);
    void redrawRelations(const Texts &texts);
    void edit(To editor);
    void saveCustomScenario();
    void openMenu(To menu);
};

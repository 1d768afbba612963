#pragma once

#include "ui/framework/option_menu.h"

/// One of the numbers and types of a custom scenario.
struct ScenarioChoice {
    To menu, editor;
    Text title, editorTitle;
    std::vector<int> (*values)(const Vantor_Handler &h);
    std::string (*option)(const Texts &texts, int value);
    int &(*chosen)(Vantor_Handler &h);
};

/// The menu of any of them.
class ScenarioMenu : public OptionMenu {
    Q_OBJECT
public:
    ScenarioMenu(Game &runningGame, const ScenarioChoice *menuChoice) : OptionMenu(runningGame), choice(*menuChoice) {}

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(choice.editor); }

private:
    const ScenarioChoice &choice;
};

void addScenarioMenus(Screens &screens);

#pragma once

#include "ui/setup/setup_menu.h"

/// One of the rules that a new game can be given: a menu, and which of the game's own settings it sets.
struct Rule {
    To menu;
    int setting;
    Text title;
    int firstValue;            ///< what the first option stands for; each further one for 1 more
    std::vector<Text> options; ///< none: shares of a budget, 5 to 50 per cent
};

/// The menu of any such rule. A choice is saved at once.
class RuleMenu : public SetupMenu {
    Q_OBJECT
public:
    RuleMenu(Game &runningGame, const Rule *menuRule) : SetupMenu(runningGame), rule(*menuRule) {}

protected:
    void activated() override;
    void redrawOptions(const Texts &texts) override;

private:
    Row option(const std::string &text, int value);
    void choose(int value);

    const Rule &rule;
};

void addRuleMenus(Screens &screens);

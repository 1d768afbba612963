#pragma once

#include "ui/setup/setup_menu.h"

#include <numeric>
#include <span>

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

/// The shares of the computer countries' money: defence, economy, technology, diplomacy and espionage.
inline std::span<const int> budgetsOf(const Vantor_Handler &h)
{
    return {&h.custom[setting::budgetDefence], &h.custom[setting::budgetSpies] + 1};
}
inline int sumOfBudgets(const Vantor_Handler &h)
{
    return std::accumulate(budgetsOf(h).begin(), budgetsOf(h).end(), 0);
}
/// "Computer budgets: 35% of 100%"; empty before a share is chosen.
std::string budgetsSoFar(const Texts &texts, const Vantor_Handler &h);

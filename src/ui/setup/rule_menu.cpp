#include "ui/setup/rule_menu.h"

#include "rules/game_modes.h"

static const Rule rules[] = {
    {To::menuSelectAIAggressiveness,
     setting::aggressiveness,
     Text::computer_aggressiveness,
     1,
     {Text::peaceful, Text::cautious, Text::balanced, Text::assertive, Text::aggressive, Text::warlike}},
    {To::menuSelectBudgetDefense, setting::budgetDefence, Text::defence, 0, {}},
    {To::menuSelectBudgetEconomy, setting::budgetEconomy, Text::economy, 0, {}},
    {To::menuSelectBudgetTechnology, setting::budgetResearch, Text::technology, 0, {}},
    {To::menuSelectBudgetDiplomacy, setting::budgetRelations, Text::diplomacy, 0, {}},
    {To::menuSelectBudgetSpy, setting::budgetSpies, Text::espionage, 0, {}},
    {To::menuSelectUnlimitedMoney,
     setting::unlimitedMoney,
     Text::unlimited_money,
     0,
     {Text::none, Text::every_country, Text::human_players_only}},
    {To::menuSelectRemoveWMD, setting::massDestruction, Text::warheads_of_all_kinds, 1, {Text::allowed, Text::banned}},
    {To::menuSelectRemoveUnitedNations,
     setting::unitedNations,
     Text::united_nations,
     1,
     {Text::switched_on, Text::switched_off}},
};

void addRuleMenus(Screens &screens)
{
    for (const Rule &rule : rules)
        screens.add<RuleMenu>(rule.menu, &rule);
}

std::string budgetsSoFar(const Texts &texts, const Vantor_Handler &h)
{
    const int sum = sumOfBudgets(h);
    return sum == 0 ? "" : filled(texts[Text::budgets_so_far], {{"share", std::to_string(sum) + "%"}});
}

void RuleMenu::activated()
{
    h.getSandboxInformation();
    if (rule.options.empty() && sumOfBudgets(h) == 0)
        divideBudget(h); // as the setup shows it: only one share is to change
    SetupMenu::activated();
}

void RuleMenu::redrawOptions(const Texts &texts)
{
    const bool isBudget = rule.options.empty();
    title = (isBudget ? texts[Text::computer_budget] + ": " : "") + texts[rule.title];
    subtitle = isBudget ? budgetsSoFar(texts, h) : "";
    std::vector<Row> rows;
    int value = rule.firstValue;
    for (const Text choice : rule.options)
        rows.push_back(option(texts[choice], value++));
    if (isBudget)
        for (int share = 5; share <= 50; share += 5)
            rows.push_back(option(std::to_string(share) + "%", share));
    options.setRows(std::move(rows));
}

Row RuleMenu::option(const std::string &text, int value)
{
    return {.title = text, .press = [this, value] { choose(value); }, .chosen = value == h.custom[rule.setting]};
}

void RuleMenu::choose(int value)
{
    h.custom[rule.setting] = value;
    h.updateSandBoxInformation();
    goBack();
}

#include "ui/setup/rule_menu.h"

static const Rule rules[] = {
    {To::menuSelectAIAggressiveness,
     setting::aggressiveness,
     Text::sandbox_7,
     1,
     {Text::sandbox_8, Text::sandbox_9, Text::sandbox_10, Text::sandbox_11, Text::sandbox_12, Text::sandbox_13}},
    {To::menuSelectBudgetDefense, setting::budgetDefence, Text::sandbox_14, 0, {}},
    {To::menuSelectBudgetEconomy, setting::budgetEconomy, Text::GAMEBUTTON7, 0, {}},
    {To::menuSelectBudgetTechnology, setting::budgetResearch, Text::technology, 0, {}},
    {To::menuSelectBudgetDiplomacy, setting::budgetRelations, Text::relations, 0, {}},
    {To::menuSelectBudgetSpy, setting::budgetSpies, Text::sandbox_15, 0, {}},
    {To::menuSelectUnlimitedMoney,
     setting::unlimitedMoney,
     Text::money_unlimited_1,
     0,
     {Text::none, Text::money_unlimited_2, Text::money_unlimited_3}},
    {To::menuSelectRemoveWMD,
     setting::massDestruction,
     Text::GAMEUPDATE1213,
     1,
     {Text::GAMEUPDATE1214, Text::GAMEUPDATE1215}},
    {To::menuSelectRemoveUnitedNations,
     setting::unitedNations,
     Text::united_nations_1,
     1,
     {Text::GAMEUPDATE1217, Text::GAMEUPDATE1218}},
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
    SetupMenu::activated();
}

void RuleMenu::redrawOptions(const Texts &texts)
{
    const bool isBudget = rule.options.empty();
    title = (isBudget ? texts[Text::sandbox_6] + ": " : "") + texts[rule.title];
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
    return {.title = text, .press = [this, value] { choose(value); }};
}

void RuleMenu::choose(int value)
{
    h.custom[rule.setting] = value;
    h.updateSandBoxInformation();
    goBack();
}

#include "ui/setup/rule_menu.h"

static const Rule rules[] = {
    {To::menuSelectAIAggressiveness,
     setting::aggressiveness,
     {Text::sandbox_7, noText},
     1,
     {{noText, Text::sandbox_8},
      {noText, Text::sandbox_9},
      {noText, Text::sandbox_10},
      {noText, Text::sandbox_11},
      {noText, Text::sandbox_12},
      {noText, Text::sandbox_13}}},
    {To::menuSelectBudgetDefense, setting::budgetDefence, {Text::sandbox_14, Text::sandbox_6}, 0, {}},
    {To::menuSelectBudgetEconomy, setting::budgetEconomy, {Text::GAMEBUTTON7, Text::sandbox_6}, 0, {}},
    {To::menuSelectBudgetTechnology, setting::budgetResearch, {Text::technology, Text::sandbox_6}, 0, {}},
    {To::menuSelectBudgetDiplomacy, setting::budgetRelations, {Text::relations, Text::sandbox_6}, 0, {}},
    {To::menuSelectBudgetSpy, setting::budgetSpies, {Text::sandbox_15, Text::sandbox_6}, 0, {}},
    {To::menuSelectUnlimitedMoney,
     setting::unlimitedMoney,
     {Text::money_unlimited_1, noText},
     0,
     {{noText, Text::none}, {noText, Text::money_unlimited_2}, {noText, Text::money_unlimited_3}}},
    {To::menuSelectRemoveWMD,
     setting::massDestruction,
     {Text::GAMEUPDATE1212, noText},
     1,
     {{Text::GAMEUPDATE1213, Text::GAMEUPDATE1214}, {Text::GAMEUPDATE1213, Text::GAMEUPDATE1215}}},
    {To::menuSelectRemoveUnitedNations,
     setting::unitedNations,
     {Text::GAMEUPDATE1216, Text::united_nations_1},
     1,
     {{Text::united_nations_1, Text::GAMEUPDATE1217}, {Text::united_nations_1, Text::GAMEUPDATE1218}}},
};

void addRuleMenus(Screens &screens)
{
    for (const Rule &rule : rules)
        screens.add<RuleMenu>(rule.menu, &rule);
}

void RuleMenu::activated()
{
    h.getSandboxInformation();
    SetupMenu::activated();
}

static std::string joined(const std::string &first, const std::string &separator, const std::string &second)
{
    return first.empty() || second.empty() ? first + second : first + separator + second;
}

void RuleMenu::redrawOptions(const Texts &texts)
{
    menuTitle = joined(texts[rule.title[0]], " ", texts[rule.title[1]]);
    std::vector<Row> rows;
    int value = rule.firstValue;
    for (const auto &[subject, choice] : rule.options)
        rows.push_back(option(joined(texts[subject], " - ", texts[choice]), value++));
    if (rule.options.empty())
        for (int share = 5; share <= 50; share += 5)
            rows.push_back(option(std::to_string(share) + "% " + texts[Text::sandbox_6], share));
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

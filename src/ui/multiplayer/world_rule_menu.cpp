#include "ui/multiplayer/world_rule_menu.h"

#include "online/titles.h"

// The server also knows turns of 2 to 7 days; they are not offered.
static const WorldRule rules[] = {
    {To::menuSelectMultiplayerTurnTime, 5, &WorldSearch::searchTurnTime, &OnlinePlay::selectedTurnTime, Text::turn_time,
     Multiplayer::selectedTurnTime, 11},
    {To::menuSelectMultiplayerWinConditions, 6, &WorldSearch::searchWinCondition, &OnlinePlay::selectedWinConditions,
     Text::win_condition, Multiplayer::selectedWinConditions, 12},
};

void addWorldRuleMenus(Screens &screens)
{
    for (const WorldRule &rule : rules)
        screens.add<WorldRuleMenu>(rule.menu, &rule);
}

void WorldRuleMenu::activated()
{
    if (!isFilter())
        h.*rule.choice = 0;
    WorldFilterMenu::activated();
}

void WorldRuleMenu::redrawOptions(const Texts &texts)
{
    title = texts[rule.title];
    std::vector<Row> rows;
    for (int option = 1; option <= rule.options; ++option)
        rows.push_back({.title = rule.name(option), .press = [this, option] { choose(option); }});
    options.setRows(std::move(rows));
}

void WorldRuleMenu::choose(int option)
{
    if (isFilter())
        return searchWorlds(option);
    h.*rule.choice = option;
    goBack();
}

#include "ui/scenario/scenario_menu.h"

#include "state/map.h"
#include "ui/scenario/group_texts.h"

#include <numeric>

/// 1 to the last.
template <int last> static std::vector<int> upTo(const Vantor_Handler &)
{
    std::vector<int> values(last);
    std::iota(values.begin(), values.end(), 1);
    return values;
}

/// The levels, and to be held by the target.
static std::vector<int> relationTypes(const Vantor_Handler &h)
{
    std::vector<int> types = upTo<level::alliance>(h);
    types.push_back(Map::ConquerCountry(h.relationGroup[h.relationsSetup].target));
    return types;
}

static std::string alliances(const Texts &texts, int number)
{
    return std::to_string(number) + " " + texts[number == 1 ? Text::alliance : Text::alliances];
}

static std::string relations(const Texts &texts, int number)
{
    return "+" + std::to_string(number) + " " + texts[Text::relations_counted];
}

static const ScenarioChoice choices[] = {
    {To::menuSelectAlliancesNumber, To::showGameAllianceMain, Text::number_of_alliances, Text::alliances_at_the_start,
     upTo<5>, alliances, [](Vantor_Handler &h) -> int & { return h.alliancesNumber; }},
    {To::menuSelectAllianceType, To::showGameAllianceMain, Text::choose_the_alliance_type, Text::alliances_at_the_start,
     upTo<2>, [](const Texts &, int type) { return Map::selectedAllianceType(type); },
     [](Vantor_Handler &h) -> int & { return h.alliance[h.allianceSetup].type; }},
    {To::menuSelectCustomScenarioRelationsNumber, To::showGameCustomScenarioRelationsMain, Text::number_of_relations,
     Text::relations_at_the_start, upTo<10>, relations, [](Vantor_Handler &h) -> int & { return h.relationsNumber; }},
    {To::menuSelectCustomScenarioRelationsType, To::showGameCustomScenarioRelationsMain, Text::relation_with_the_target,
     Text::relations_at_the_start, relationTypes, [](const Texts &, int type) { return DiplomacyTypeText(type); },
     [](Vantor_Handler &h) -> int & { return h.relationGroup[h.relationsSetup].type; }},
};

void addScenarioMenus(Screens &screens)
{
    for (const ScenarioChoice &choice : choices)
        screens.add<ScenarioMenu>(choice.menu, &choice);
}

void ScenarioMenu::redrawOptions(const Texts &texts)
{
    title = texts[choice.title];
    back = texts[choice.editorTitle];
    std::vector<Row> rows;
    for (const int value : choice.values(h))
        rows.push_back({.title = choice.option(texts, value),
                        .press =
                            [this, value] {
                                choice.chosen(h) = value;
                                goBack();
                            },
                        .chosen = value == choice.chosen(h)});
    options.setRows(std::move(rows));
}

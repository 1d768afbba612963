#include "ui/scenario/showGameCustomScenarioMain.h"

#include "state/map.h"
#include "ui/framework/setups.h"
#include "ui/scenario/group_texts.h"

static bool hasMembers(const auto &groups, int number)
{
    const auto first = groups.values.begin() + 1;
    return std::any_of(first, first + number, [](const auto &group) { return group.members.count() > 0; });
}

bool showGameCustomScenarioMain::isBegun() const
{
    return hasMembers(h.alliance, h.alliancesNumber) || hasMembers(h.relationGroup, h.relationsNumber);
}

void showGameCustomScenarioMain::activated()
{
    PlaySound("waitsound2.ogg", true);
    if (h.db.checkCustomScenarioTable() == 0) {
        h.customScenarioSave = {};
        h.addCustomScenarioRow();
    }
    updateScreenLanguage();
}

void showGameCustomScenarioMain::redraw(const Texts &texts)
{
    title = texts[Text::custom_scenario];
    subtitle = texts[Text::about_custom_scenarios];
    back = texts[setupOf(h.typeOfGamePlaying).title];
    loadScenario = texts[Text::load_scenario];
    saveScenario = texts[h.customScenarioChange == 1 ? Text::custom_scenario_ready : Text::save_scenario];
    saveScenario.setRole(isBegun() ? Role::Next : Role::Text);
    saveScenario.enable(isBegun() || h.customScenarioChange == 1); // an empty one would replace a good one
    redrawAlliances(texts);
    redrawRelations(texts);
}

void showGameCustomScenarioMain::redrawAlliances(const Texts &texts)
{
    std::vector<Row> rows{{.title = texts[Text::alliances],
                           .detail = texts[Text::how_to_group_countries],
                           .pictures = {{.picture = "icon_diplomacy"}},
                           .press = [this] { edit(To::showGameAllianceMain); },
                           .titleRole = isBegun() ? Role::Text : Role::Next}};
    for (int number = 1; number <= h.alliancesNumber; ++number) {
        const auto &alliance = h.alliance[number];
        rows.push_back({.title = nameOfAlliance(h, number),
                        .detail = namesOf(alliance.members),
                        .subject = Map::selectedAllianceType(alliance.type == 1 ? 1 : 2),
                        .cells = {{texts[Text::members], std::to_string(alliance.members.count())}},
                        .visible = alliance.members.count() >= 1});
    }
    worldAlliances.setRows(std::move(rows));
}

void showGameCustomScenarioMain::redrawRelations(const Texts &texts)
{
    std::vector<Row> rows{{.title = texts[Text::relations_between],
                           .detail = texts[Text::how_to_add_relations],
                           .pictures = {{.picture = "icon_war"}},
                           .press = [this] { edit(To::showGameCustomScenarioRelationsMain); }}};
    for (int number = 1; number <= h.relationsNumber; ++number) {
        const auto &group = h.relationGroup[number];
        rows.push_back({.title = nameOfRelation(group),
                        .detail = namesOf(group.members),
                        .cells = {{texts[Text::the_countries], std::to_string(group.members.count())}},
                        .visible = group.target >= 1 && group.members.count() >= 1});
    }
    worldRelations.setRows(std::move(rows));
}

void showGameCustomScenarioMain::edit(To editor)
{
    h.customScenarioChange = 0;
    openMenu(editor);
}

void showGameCustomScenarioMain::saveCustomScenario()
{
    if (h.customScenarioChange == 1)
        return backKey();
    openMenu(To::menuSelectCustomScenarioSave);
}

void showGameCustomScenarioMain::openMenu(To target)
{
    h.selectedCustomScenario = 0;
    leaveFor(target);
}

/// What was made stays for this game, saved or not.
void showGameCustomScenarioMain::goBack()
{
    if (h.alliancesNumber >= 1 || h.relationsNumber >= 1)
        h.customScenarioSet = 1;
    open(setupOf(h.typeOfGamePlaying).screen);
}

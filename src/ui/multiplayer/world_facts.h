#pragma once

#include "online/titles.h"
#include "platform/texts.h"
#include "rules/game_modes.h"
#include "state/map.h"
#include "ui/framework/row.h"

/// The rules of an online world, a name and a value each, for GameFigures:
///
///     world.setRows(worldFacts(h.world));
///
/// It takes a row of the worlds list, too. Whether there is a password matters only until the match has started.
template <class World> std::vector<Row> worldFacts(const World &world)
{
    std::vector<Row> facts;
    const auto add = [&facts](Text name, const std::string &value) {
        facts.push_back({.title = textOf(name), .cells = {{"", value}}});
    };
    const auto addRule = [&add](Text name, int rule, Text kept, Text gone) {
        if (rule <= setting::removed)
            add(name, textOf(rule == setting::removed ? gone : kept));
    };
    add(Text::sandbox_7, Map::selectedAIAggressiveness(world.worldAIAggressiveness));
    add(Text::MULTIPL11, Multiplayer::selectedTurnTime(world.worldTurnTime));
    if (world.worldScenario >= 1)
        add(Text::GAMEUPDATE1314, selectedGameScenarioText(world.worldScenario, false));
    add(Text::GAMEUPDATE1284, Multiplayer::selectedWinConditions(world.worldWinConditions));
    addRule(Text::GAMEUPDATE1213, world.worldRemoveWMD, Text::GAMEUPDATE1214, Text::GAMEUPDATE1215);
    addRule(Text::united_nations_1, world.worldRemoveUnitedNations, Text::GAMEUPDATE1217, Text::GAMEUPDATE1218);
    if (world.gameStarted == 0)
        add(Text::MULTIPL14, textOf(world.worldPassword == 0 ? Text::GAMEUPDATE1218 : Text::GAMEUPDATE1217));
    return facts;
}

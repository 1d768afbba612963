#pragma once

#include "news/words.h"
#include "online/titles.h"
#include "platform/texts.h"
#include "state/map.h"
#include "ui/framework/row.h"

/// The rules of an online world, a name and a value each, for GameFigures:
///
///     world.setRows(worldFacts(h.onlineWorld));
///
/// It takes a row of the worlds list, too, and numbers to begin with. Whether there is a password matters only until
/// the match has started.
template <class OnlineWorld>
std::vector<Row> worldFacts(const OnlineWorld &world, std::initializer_list<std::pair<Text, int>> numbers = {})
{
    std::vector<Row> facts;
    const auto add = [&facts](Text name, const std::string &value) { facts.push_back(figureRow(name, value)); };
    for (const auto &[name, number] : numbers)
        add(name, std::to_string(number));
    const auto addRule = [&add](Text name, int rule, Text kept, Text gone) {
        if (rule <= setting::removed)
            add(name, textOf(rule == setting::removed ? gone : kept));
    };
    add(Text::computer_aggressiveness, Map::selectedAIAggressiveness(world.worldAIAggressiveness));
    add(Text::turn_time, Multiplayer::selectedTurnTime(world.worldTurnTime));
    if (world.worldScenario >= 1)
        add(Text::scenario, selectedGameScenarioText(world.worldScenario, false));
    add(Text::win_condition, Multiplayer::selectedWinConditions(world.worldWinConditions));
    addRule(Text::warheads_of_all_kinds, world.worldRemoveWMD, Text::allowed, Text::banned);
    addRule(Text::united_nations, world.worldRemoveUnitedNations, Text::switched_on, Text::switched_off);
    if (world.gameStarted == 0)
        add(Text::password, textOf(world.worldPassword == 0 ? Text::switched_off : Text::switched_on));
    return facts;
}

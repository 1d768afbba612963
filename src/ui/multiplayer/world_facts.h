#pragma once

#include "news/words.h"
#include "online/titles.h"
#include "platform/texts.h"
#include "state/map.h"
#include "state/vantor_handler.h"
#include "ui/framework/row.h"

/// The rules of an online world, a name and a value each, for GameFigures:
///
///     world.setRows(worldFacts(h.onlineWorld));
///
/// The numbers come first. Whether there is a password matters only until the match has started.
inline std::vector<Row> worldFacts(const TblMultiplayerHistory &world,
                                   std::initializer_list<std::pair<Text, int>> numbers = {})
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

/// How far the match is and who plays, and the rules of its world.
inline std::vector<Row> matchFacts(const Vantor_Handler &h)
{
    return worldFacts(h.onlineWorld, {{Text::world, h.onlineWorld.worldID},
                                      {Text::month, h.gameTurnNumber},
                                      {Text::players, h.playersPlaying},
                                      {Text::computer_countries, countries - h.playersPlaying}});
}

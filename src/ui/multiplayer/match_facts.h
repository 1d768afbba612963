#pragma once

#include "state/vantor_handler.h"
#include "ui/multiplayer/world_facts.h"

/// How far the match is and who plays, and the rules of its world.
inline std::vector<Row> matchFacts(const Vantor_Handler &h, const Texts &texts)
{
    std::vector<Row> facts = worldFacts(h.onlineWorld);
    const auto fact = [&texts](Text name, int number) {
        return Row{.title = texts[name], .cells = {{"", std::to_string(number)}}};
    };
    facts.insert(facts.begin(),
                 {fact(Text::world, h.onlineWorld.worldID), fact(Text::month, h.gameTurnNumber),
                  fact(Text::players, h.playersPlaying), fact(Text::computer_countries, countries - h.playersPlaying)});
    return facts;
}

#pragma once

#include "state/vantor_handler.h"
#include "ui/multiplayer/world_facts.h"

/// How far the match is and who plays, and the rules of its world.
inline std::vector<Row> matchFacts(const Vantor_Handler &h)
{
    return worldFacts(h.onlineWorld, {{Text::world, h.onlineWorld.worldID},
                                      {Text::month, h.gameTurnNumber},
                                      {Text::players, h.playersPlaying},
                                      {Text::computer_countries, countries - h.playersPlaying}});
}

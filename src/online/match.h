#pragma once

#include "state/vantor_handler.h"

#include <optional>

/// When an online match is over, and how it ended for whom. Every client finds it out for itself.
namespace Multiplayer {

/// The slot of a player in a world; 0 when there is none.
int slotOfPlayer(const TblMultiplayerHistory &world, int playerID);

/// A win condition.
constexpr int lastPlayerIn = 12;
/// By win condition: how many countries a winner has taken, and the turn in which the score decides; 0 where neither
/// counts.
constexpr int conquestsToWin(int condition)
{
    constexpr int conquests[] = {0, 3, 5, 7, 10, 15, countries - 1};
    return condition >= 1 && condition <= 6 ? conquests[condition] : 0;
}
constexpr int decisionTurn(int condition) { return condition >= 7 && condition <= 11 ? 12 * (condition - 5) : 0; }

/// How many others a country holds in a game.
int conquestsOf(const GameStateData &game, int country);
/// It holds so many, or nobody else is left to conquer.
bool hasConquered(const GameStateData &game, int country, int conquests);
int scoreOf(const GameStateData &game, int country);
/// Nobody lives there any more: its player is out.
bool hasFallen(const GameStateData &game, int country);

struct Winner {
    int playerID = 0;
    int conquests = 0;
};
/// Who has met the win condition of the world; nothing while nobody has.
std::optional<Winner> checkWinningConditions(const Vantor_Handler &h);
/// No other player is in the match any more: this one can declare a draw.
bool checkForDrawOption(const Vantor_Handler &h);

struct EndStanding {
    int land = 0; ///< with what the country has conquered
    i64 civilians = 0;
    int conquests = 0; ///< the own country included
    int finalScore = 0;
};
/// Per slot; a country that two slots have counts for the first.
Numbered<EndStanding> getEndGamePlayerData(const Vantor_Handler &h);

/// The world is full, with two players or more, and each has a country.
bool checkIfAllSelectedCountries(const TblMultiplayerHistory &world);

} // namespace Multiplayer

#pragma once

#include <chrono>
#include <string>

/// The numbers of the game server in words and pictures, in the current language.
namespace Multiplayer {

std::string getSkills(int score);
std::string getReputation(int reputation);
std::string selectedTurnTime(int turnTime);
/// After so long for one turn a player is out of the match.
std::string longestTurn(int turnTime);
/// "05:59:12"
std::string clockText(std::chrono::seconds time);
std::string selectedWinConditions(int winConditions);
/// For the rows of lists.
std::string selectedWinConditionsMin(int winConditions);

/// How a player stands at the end, one of fate::.
std::string getFinalGameStatusText(int status);

// A player's home: 1 to 180 are nations of the world, 181 to 208 other flags, 777 is the white flag. Only nations have
// names.
std::string CountryTextOnline(int home);
std::string CountryFlagImageOnline(int home);
std::string CountryLeaderImageOnline(int home);

} // namespace Multiplayer

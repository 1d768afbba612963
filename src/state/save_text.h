#pragma once

#include "state/save_data.h"

#include <optional>

/// The text of the save file, and of a game on its way to other players: compact JSON, every column of every row.
std::string toText(const SaveData &data);
std::string toText(const GameStateData &state);

/// Reads such a text. Members it lacks keep their defaults, unknown ones are skipped. Anything that is not a text of
/// this form (cut off, wrong types) gives nothing and sets the reason.
std::optional<SaveData> saveDataFrom(std::string text, std::string &reason);
std::optional<GameStateData> gameStateFrom(std::string text, std::string &reason);

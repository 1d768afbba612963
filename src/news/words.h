#pragma once

#include "state/world.h"

struct ResolutionReport;

/// Stored numbers in words and as pictures, wherever several pages or the news show them.

// What a game is set up with
std::string selectedDifficultyText(int difficulty);
std::string selectedDifficultyImage(int difficulty);
std::string selectedGameModeText(int mode);
std::string selectedGameModeImage(int mode);
std::string selectedGameScenarioText(int scenario, bool customScenarioSet);

// What a country can do
std::string selectedDiplomacyText(int action);
std::string selectedDiplomacyImage(int action);
std::string CheckSpyMissionText(int mission);
std::string CheckSpyMissionImage(int mission);
std::string warOperationTypeText(int operation);
std::string warOperationTypeImage(int operation);
std::string resolutionText(int resolutionType);
std::string resolutionImage(int resolutionType);
/// "Arms embargo – India"
std::string proposalText(const TblUnitedNationsResolutions &resolution);
/// "Japan proposes:"
std::string proposerText(const TblUnitedNationsResolutions &resolution);
/// How long it waits for a vote.
std::string lapseText(const TblUnitedNationsResolutions &resolution);
/// What a vote has cost the country that it was about, or brought it; empty where no figure says it.
std::string totalText(const ResolutionReport &report);
/// The supplier's model of a weapon; empty for none.
std::string SuperPowersUnitsText(int supplier, int weaponType);

// How countries stand
std::string DiplomacyLevelText(int relation);
/// "Nepal: At war (level 1)", of the player.
std::string standingText(const World &world, int country);
std::string EconomyTradeLevelText(int relation);
/// Who holds a country, or how it was lost; empty while it stands. Only a spectator goes on after that.
std::string fallenText(const World &world, int country);
/// That the player's country is under blockade, and what ends it.
std::string blockadeText(const World &world);
/// ... when a human has agreed to a cease-fire; empty for who plays alone.
std::string blockadeAmongHumans(const World &world);

#pragma once

#include <string>

std::string selectedDifficultyText(int difficulty);
std::string selectedDifficultyImage(int difficulty);

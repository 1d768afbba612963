#include "rules/difficulty.h"

#include "platform/texts.h"
#include "state/functions.h"

std::string selectedDifficultyText(int difficulty)
{
    constexpr Text names[] = {Text::difficulty_easy, Text::difficulty_normal, Text::difficulty_hard,
                              Text::difficulty_very_hard, Text::difficulty_impossible};
    return textOf(difficulty >= 1 && difficulty <= 5 ? names[difficulty - 1] : Text::choose_difficulty);
}

std::string selectedDifficultyImage(int difficulty)
{
    constexpr std::string_view names[] = {"flagleadergreen", "flagleadercyan", "flagleaderorange", "flagleaderred",
                                          "flagleaderblack"};
    return drawable(difficulty >= 1 && difficulty <= 5 ? names[difficulty - 1] : "game_difficulty");
}

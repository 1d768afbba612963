#include "ui/setup/menuSelectDifficulty.h"

#include "news/words.h"

void menuSelectDifficulty::redrawOptions(const Texts &texts)
{
    h.getTokensInformation();
    title = texts[Text::choose_difficulty];
    std::vector<Row> rows;
    for (int difficulty = 1; difficulty <= 5; ++difficulty)
        rows.push_back({.title = selectedDifficultyText(difficulty),
                        .detail = texts(TextFamily::about_difficulty, difficulty),
                        .pictures = {{.picture = selectedDifficultyImage(difficulty)}},
                        .press = [this, difficulty] { selectedDifficulty(difficulty); },
                        .chosen = difficulty == h.selectedDifficultyDone});
    options.setRows(std::move(rows));
}

void menuSelectDifficulty::selectedDifficulty(int difficulty)
{
    h.selectedDifficultyDone = difficulty;
    goBack();
}

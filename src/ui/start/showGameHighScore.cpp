#include "ui/start/showGameHighScore.h"

#include "news/words.h"
#include "state/functions.h"
#include "state/map.h"

void showGameHighScore::activated()
{
    Screen::activated();
    PlaySound("gameenter.ogg", false);
}

void showGameHighScore::redraw(const Texts &texts)
{
    showLeader();
    title = texts[Text::leaderboard];
    subtitle = texts[Text::for_the_head_of_state];
    back = texts[Text::start_menu];
    columns.setRows({{.title = texts[Text::country]},
                     {.title = texts[Text::land]},
                     {.title = texts[Text::countries_held]},
                     {.title = texts[Text::date]},
                     {.title = texts[Text::score]}});
}

static Row rowOf(const TblHighScore &result, const Texts &texts)
{
    return {.title = Map::CountryText(result.HSCountryID),
            .detail =
                selectedGameModeText(std::max(result.HSMode, 1)) + ", " + selectedDifficultyText(result.HSDifficulty),
            .pictures = {leaderOf(result.HSCountryID)},
            .cells = {{texts[Text::land], getFormatedAmount(result.HSTotalLand)},
                      {texts[Text::countries_held], getFormatedAmount(result.HSOwnCountries)},
                      {texts[Text::date], showGameDate(result.HSTotalTurns)},
                      {texts[Text::score], getFormatedAmount(result.HSScore)}}};
}

void showGameHighScore::UpdatePanel()
{
    std::vector<Row> rows;
    for (const TblHighScore &result : h.db.getHighScores())
        rows.push_back(rowOf(result, currentTexts()));
    DataList.setRows(std::move(rows));
}

#include "ui/start/showGameHighScore.h"

#include "rules/difficulty.h"
#include "rules/game_modes.h"
#include "state/functions.h"
#include "state/map.h"

void showGameHighScore::activated()
{
    ListScreen::activated();
    PlaySound("gameenter.ogg", false);
}

void showGameHighScore::redraw(const Texts &texts)
{
    h.getPlayingCountryData();
    icon.setPicture(Map::CountryLeaderImageSprite(h.X.PlayerID), Picture::Portrait);
    title = texts[Text::achievements5];
    subtitle = texts[Text::GAMEDETX400];
    back = texts[Text::start_menu];
    columns.setRows({{.title = texts[Text::leader_countryname]},
                     {.title = texts[Text::rpland]},
                     {.title = texts[Text::MULTIPL170]},
                     {.title = texts[Text::GAMEDETX345]},
                     {.title = texts[Text::GAMEDETX452]}});
}

static Row rowOf(const TblHighScore &result, const Texts &texts)
{
    return {.title = Map::CountryText(result.HSCountryID),
            .detail =
                selectedGameModeText(std::max(result.HSMode, 1)) + ", " + selectedDifficultyText(result.HSDifficulty),
            .pictures = {{.picture = Map::CountryLeaderImageSprite(result.HSCountryID), .kind = Picture::Portrait}},
            .cells = {{texts[Text::rpland], getFormatedAmount(result.HSTotalLand)},
                      {texts[Text::MULTIPL170], getFormatedAmount(result.HSOwnCountries)},
                      {texts[Text::GAMEDETX345], showGameDate(result.HSTotalTurns)},
                      {texts[Text::GAMEDETX452], getFormatedAmount(result.HSScore)}}};
}

void showGameHighScore::UpdatePanel()
{
    std::vector<Row> rows;
    for (const TblHighScore &result : h.db.getHighScores())
        rows.push_back(rowOf(result, currentTexts()));
    DataList.setRows(std::move(rows));
}

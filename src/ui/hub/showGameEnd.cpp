#include "ui/hub/showGameEnd.h"

#include "rules/difficulty.h"
#include "rules/game_end.h"
#include "rules/game_modes.h"
#include "state/animations.h"
#include "state/functions.h"
#include "state/map.h"

#include <utility>

static constexpr int lost = 1, won = 2;

void showGameEnd::activated()
{
    recordGameOnce = true;
    Q_EMIT fastScrollUp();
    PlaySound(h.GameEndStatus == lost ? "gamelost.ogg" : "gamewin.ogg", false);
    gifPlayer = GetEndGameAnim_Large(h.GameEndStatus, h.X.Mode, h.X.Difficulty, h.X.TurnPass, h.X.Civilians);
    h.showScreenNumber = 100;
    updateScreenLanguage();
}

void showGameEnd::check()
{
    if (std::exchange(recordGameOnce, false))
        recordGameHighScore();
}

int showGameEnd::countriesHeld() const
{
    return h.GameEndStatus == won ? Map::CountryOwned(h.relationsX.ID, h.X.PlayerID) : 0;
}

int showGameEnd::landHeld() const
{
    return h.GameEndStatus == won ? Map::CountryLandMass(h.relationsX.ID, h.X.PlayerID) : 0;
}

void showGameEnd::recordGameHighScore()
{
    constexpr int hardest = 5, islandScenario = 24, islandScenarioLand = 7'000'024, allOthers = 49;
    const int owned = countriesHeld();
    int land = landHeld();
    const TblHighScore result{0, h.X.PlayerID, land, owned, h.X.Mode, h.X.Difficulty, h.X.TurnPass, h.X.Score};
    const bool isUnlimited = h.custom[7] > 0;
    if (h.X.Mode == mode::spectator || h.db.CheckRecordedHighScore(result) > 0 || (isUnlimited && owned == allOthers))
        return;
    // Achievements look for these results.
    const bool countsAsAchievement = (h.X.Difficulty == hardest && h.achievement[7] == 0) ||
                                     h.X.Mode == mode::zombies || h.gameScenario == islandScenario;
    if (h.gameScenario == islandScenario)
        land = islandScenarioLand;
    h.addHighScoreData(h.X.PlayerID, land, owned, h.X.Mode, h.X.Difficulty, h.X.TurnPass,
                       countsAsAchievement ? h.GameEndStatus : h.X.Score);
}

static std::string lines(std::initializer_list<std::string> texts)
{
    std::string joined;
    for (const std::string &text : texts)
        joined += (joined.empty() ? "" : "\r\n") + text;
    return joined;
}

void showGameEnd::redraw(const Texts &texts)
{
    Title = texts[Text::app_name] + " - " + showGameDate(h.X.TurnPass);
    subTitle = texts[Text::GAMEDETX400];
    NewGame_txt = texts[Text::CHOOSECOUNTY4];
    if (const std::string text = ending(texts); !text.empty())
        endText1 = text;
    endText1.setRole(h.GameEndStatus == lost ? Role::Danger : Role::Good);
    endText2 = balance(texts);
}

std::string showGameEnd::ending(const Texts &texts) const
{
    constexpr int votedOut = 10005;
    if (h.X.Mode == mode::zombies)
        return zombieEnding(texts);
    if (h.X.Mode == mode::ufoInvasion)
        return h.GameEndStatus == lost ? lines({texts[Text::GAMEUPDATE2033], texts[Text::GAMEUPDATE2034]})
                                       : lines({texts[Text::GAMEUPDATE2031], texts[Text::GAMEUPDATE2032]});
    if (h.X.Mode == mode::president && h.GameEndType == votedOut)
        return texts[Text::GAMEUPDATE2043];
    if (h.X.Mode == mode::spectator)
        return lines({texts[Text::GAMEUPDATE2020], texts[Text::GAMEUPDATE2021]});
    if (h.GameEndStatus == lost)
        return lines({texts[Text::game_restart4], LostReasons(h.GameEndType)});
    return lines({texts[Text::achievements7], texts[Text::GAMEDETX453] + ": " + std::to_string(countriesHeld()),
                  texts[Text::rpland] + ": " + getFormatedAmount(landHeld()) + " km²",
                  texts[Text::GAMEDETX2] + ": " + getFormatedAmount(h.X.Civilians)});
}

std::string showGameEnd::zombieEnding(const Texts &texts) const
{
    const bool cureFound = h.X.TurnPass >= totalTurnUntilFindCure(h.X.Difficulty);
    const bool nobodyLeft = h.X.Civilians < 1;
    if (h.GameEndStatus == lost || (!cureFound && nobodyLeft))
        return lines({texts[Text::game_restart4], texts[Text::GAMEUPDATE2017], texts[Text::GAMEUPDATE2018]});
    if (h.GameEndStatus == won || (cureFound && !nobodyLeft))
        return lines({texts[Text::achievements7], texts[Text::GAMEUPDATE2015], texts[Text::GAMEUPDATE2019]});
    return "";
}

std::string showGameEnd::balance(const Texts &texts) const
{
    const bool hasRank = h.X.Mode < mode::zombies || h.X.Mode > mode::spectator || h.X.Mode == mode::president;
    const std::string heading =
        hasRank ? GameScoreText(h.X.Score, h.GameEndStatus, countriesHeld()) : selectedGameModeText(h.X.Mode);
    const std::string difficulty = texts[Text::difficulty] + ": " + selectedDifficultyText(h.X.Difficulty);
    const std::string months = texts[Text::GAMEDETX455] + ": " + getFormatedAmount(h.X.TurnPass);
    if (h.X.Mode == mode::spectator)
        return lines({heading, difficulty, months});
    return lines({heading, difficulty, texts[Text::GAMEDETX450] + ": " + getFormatedAmount(h.X.Score), months});
}

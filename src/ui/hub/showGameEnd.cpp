#include "ui/hub/showGameEnd.h"

#include "map/map_placement.h"
#include "news/animations.h"
#include "news/words.h"
#include "rules/achievements.h"
#include "rules/game_end.h"
#include "state/amounts.h"
#include "state/map.h"

std::string LostReasons(int ownerCode)
{
    switch (ownerCode) {
    case loss::leaderKilled: return textOf(Text::leader_assassinated);
    case loss::nobodyLeft: return textOf(Text::no_civilians_left);
    case loss::overthrown: return textOf(Text::rebels_overthrew_government);
    case loss::invaded: return textOf(Text::fell_to_invaders);
    case loss::votedOut: return textOf(Text::election_lost);
    }
    if (ownerCode >= loss::leaderKilled)
        return "";
    return filled(textOf(Text::conquered_your_country),
                  {{"countryName", Map::CountryText(Map::ReverseOwnership(ownerCode))}});
}

/// The highest title whose threshold the value reaches.
template <std::size_t Count> static int titleReached(const std::array<int, Count> &thresholds, int value)
{
    return static_cast<int>(std::ranges::upper_bound(thresholds, value) - thresholds.begin()) - 1;
}

std::string GameScoreText(int score, int gameEndStatus, int countriesOwned)
{
    constexpr std::array lost{0, 1000, 2500, 5000, 7500, 10000};
    constexpr std::array won{0, 1000, 2500, 5000, 7500, 10000, 15000, 20000, 25000};
    constexpr std::array held{0, 2, 3, 4, 5, 6, 7, 8, 11, 16}; // from 16 on the score alone decides
    int title = titleReached(lost, std::max(score, 0));
    if (gameEndStatus == outcome::won)
        title = 1 + std::min(titleReached(won, std::max(score, 0)), titleReached(held, std::max(countriesOwned, 0)));
    return textOf(TextFamily::GAMEDETX, 459 + title);
}

void showGameEnd::activated()
{
    const Country own = ownCountry(h);
    if (!othersWait()) {
        h.custom[setting::endSeen] = 1;
        h.updateSandBoxInformation();
    }
    recordResult(h);
    PlaySound(h.GameEndStatus == outcome::lost ? "gamelost.ogg" : "gamewin.ogg", false);
    gifPlayer = GetEndGameAnim_Large(h.GameEndStatus, own.Mode, own.Difficulty, own.TurnPass, own.Civilians);
    Screen::activated();
}

bool showGameEnd::othersWait()
{
    return h.typeOfGamePlaying == gameKind::hotSeat ? hotSeatGoesOn(h) : h.severalHumans();
}

void showGameEnd::redraw(const Texts &texts)
{
    const bool isLost = h.GameEndStatus == outcome::lost;
    subtitle = showGameDate(ownCountry(h).TurnPass);
    title = outcomeText(texts);
    endText1 = story(texts);
    endText1.setRole(isLost ? Role::Danger : Role::Good);
    figures.setRows(figureRows(texts));
    achievement = texts[Text::claim_achievement];
    achievement.setPicture("menu_achievements");
    achievement.show(hasEarnedAchievement(h, resultOf(h)));
    NewGame_txt = texts[othersWait() ? Text::pass_the_month : Text::start_menu];
    showPlace(everyCountry);
}

std::string showGameEnd::outcomeText(const Texts &texts) const
{
    if (ownCountry(h).Mode == mode::spectator)
        return texts[Text::the_game_is_over];
    return texts[h.GameEndStatus == outcome::lost ? Text::the_game_is_lost : Text::the_game_is_won];
}

/// Why the game was lost, what winning it meant, or the title that it earned.
std::string showGameEnd::story(const Texts &texts) const
{
    const Country own = ownCountry(h);
    const bool isWon = h.GameEndStatus == outcome::won;
    switch (own.Mode) {
    case mode::zombies:
        return isWon                ? texts[Text::cure_found] + " " + texts[Text::outlived_infection]
               : h.GameEndType == 0 ? texts[Text::world_without_cure]
                                    : texts[Text::fell_before_cure] + " " + texts[Text::infection_goes_on];
    case mode::ufoInvasion: return isWon ? texts[Text::outlived_invasion] : LostReasons(h.GameEndType);
    case mode::spectator: return lastCountry(texts);
    default: break;
    }
    if (!isWon)
        return LostReasons(h.GameEndType);
    const int held = countriesHeld(h);
    return h.gameScenario == disarmament && held < countries ? texts[Text::nuclear_age_is_over]
                                                             : GameScoreText(own.Score, h.GameEndStatus, held);
}

std::string showGameEnd::lastCountry(const Texts &texts) const
{
    const auto last = std::ranges::find(h.CheckActivePlayer, 1);
    if (last == h.CheckActivePlayer.end())
        return texts[Text::one_country_standing];
    const int country = static_cast<int>(last - h.CheckActivePlayer.begin());
    return filled(texts[Text::last_country_standing], {{"countryName", Map::CountryText(country)}});
}

std::vector<Row> showGameEnd::figureRows(const Texts &texts) const
{
    const Country own = ownCountry(h);
    const bool isWatched = own.Mode == mode::spectator, hasWon = h.GameEndStatus == outcome::won && !isWatched;
    const auto figure = [&](Text name, const std::string &value, bool isShown = true) {
        return Row{.title = texts[name], .cells = {{.value = value}}, .visible = isShown};
    };
    return {
        figure(Text::country, Map::CountryText(own.PlayerID), !isWatched),
        figure(Text::countries_held, std::to_string(countriesHeld(h)), hasWon),
        figure(Text::land, squareKilometres(texts, landHeld(h)), hasWon),
        figure(Text::civilians, getFormatedAmount(own.Civilians), hasWon),
        figure(Text::score, getFormatedAmount(own.Score), !isWatched),
        figure(Text::months_played, getFormatedAmount(own.TurnPass)),
        figure(Text::game_mode, selectedGameModeText(own.Mode)),
        figure(Text::difficulty, selectedDifficultyText(own.Difficulty)),
    };
}

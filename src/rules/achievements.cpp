#include "rules/achievements.h"

#include "platform/texts.h"
#include "state/functions.h"
#include "state/map.h"

std::string achievementTextTitle(int achievement)
{
    switch (achievement) {
    case 1:
    case 2:
    case 3:
    case 4: return filled(textOf(Text::conqueror), {{"numberQuorvant", std::to_string(achievement)}});
    case 5: return textOf(Text::end_of_the_plague);
    case 7: return textOf(Text::against_all_odds);
    case 8: return textOf(Text::veteran_commander);
    default: return "???";
    }
}

/// The first four: win with one of these countries. India counts, too, though the text names only three.
static constexpr std::array<int, 4> conquests[] = {
    {country::china, country::russia, country::japan},
    {country::turkey, country::indonesia, country::pakistan, country::india},
    {country::oman, country::uzbekistan, country::azerbaijan},
    {country::maldives, country::mongolia, country::cyprus}};

static std::string conquestText(const std::array<int, 4> &with)
{
    return filled(textOf(Text::achievement_hold_all_as), {{"numberOfCountries", std::to_string(countries)},
                                                          {"countryName1", Map::CountryText(with[0])},
                                                          {"countryName2", Map::CountryText(with[1])},
                                                          {"countryName3", Map::CountryText(with[2])}});
}

std::string achievementTextInformation(int achievement)
{
    switch (achievement) {
    case 1:
    case 2:
    case 3:
    case 4: return conquestText(conquests[achievement - 1]);
    case 5: return textOf(Text::achievement_zombies);
    case 6: return textOf(Text::achievement_closed);
    case 7: return textOf(Text::achievement_highest_difficulty);
    case 8:
        return filled(textOf(Text::achievement_hold_all_in_games),
                      {{"numberOfCountries", std::to_string(countries)}, {"numberOfGames", "25"}});
    default: return "";
    }
}

std::string achievementImage(int achievement)
{
    const bool hasPortrait = achievement >= 1 && achievement <= 28;
    return drawable("multi_leader_" + std::to_string(hasPortrait ? achievement : 15));
}

std::string achievementStatusImage(int status)
{
    return drawable(status == 1 ? "icon_greendot_btn" : "icon_reddot_btn");
}

bool activateAchievementCheck(const WorldMissions &player, int achievement)
{
    return achievement >= 1 && achievement <= player.completedAchievement.count &&
           player.achievement[achievement] == 0 && player.completedAchievement[achievement] == 1;
}

/// The achievement of winning with a country; 0 when there is none.
static int conquestWith(int country)
{
    const auto found =
        std::ranges::find_if(conquests, [=](const auto &with) { return std::ranges::count(with, country) > 0; });
    return country < 1 || found == std::end(conquests) ? 0 : static_cast<int>(found - conquests) + 1;
}

static bool isWon(const TblHighScore &game)
{
    return (game.HSOutcome == outcome::none ? game.HSScore : game.HSOutcome) == outcome::won;
}

void findEarnedAchievements(const std::vector<TblHighScore> &games, WorldMissions &player)
{
    constexpr int plague = 5, againstAllOdds = 7, veteran = 8;
    constexpr int hardest = 5, allButOne = countries - 1, veteranWins = 25;
    const auto earn = [&](int achievement) {
        if (achievement > 0 && player.achievement[achievement] == 0)
            player.completedAchievement[achievement] = 1;
    };
    int wins = 0;
    for (const TblHighScore &game : games) {
        wins += game.HSOwnCountries >= allButOne;
        if (game.HSMode == mode::zombies && isWon(game))
            earn(plague);
        if (game.HSDifficulty == hardest && isWon(game))
            earn(againstAllOdds);
        if (wins >= 1)
            earn(conquestWith(game.HSCountryID));
        if (wins >= veteranWins)
            earn(veteran);
    }
}

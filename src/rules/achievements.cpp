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
    case 4: return filled(textOf(Text::GAMEUPDATE2334), {{"numberQuorvant", std::to_string(achievement)}});
    case 5: return textOf(Text::GAMEUPDATE2338);
    case 7: return textOf(Text::GAMEUPDATE2342);
    case 8: return textOf(Text::GAMEUPDATE2344);
    default: return "???";
    }
}

/// Win with each of three countries.
static std::string conquestText(const std::array<int, 3> &with)
{
    return filled(textOf(Text::GAMEUPDATE2336), {{"numberOfCountries", std::to_string(countries)},
                                                 {"countryName1", Map::CountryText(with[0])},
                                                 {"countryName2", Map::CountryText(with[1])},
                                                 {"countryName3", Map::CountryText(with[2])}});
}

std::string achievementTextInformation(int achievement)
{
    switch (achievement) {
    case 1: return conquestText({9, 35, 18});
    case 2: return conquestText({45, 13, 31});
    case 3: return conquestText({30, 48, 3});
    case 4: return conquestText({25, 26, 10});
    case 5: return textOf(Text::GAMEUPDATE2339);
    case 6: return textOf(Text::GAMEUPDATE2341);
    case 7: return textOf(Text::GAMEUPDATE2343);
    case 8:
        return filled(textOf(Text::GAMEUPDATE2346),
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
    switch (country) {
    case 9:
    case 18:
    case 35: return 1;
    case 12:
    case 13:
    case 31:
    case 45: return 2;
    case 3:
    case 30:
    case 48: return 3;
    case 10:
    case 25:
    case 26: return 4;
    default: return 0;
    }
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

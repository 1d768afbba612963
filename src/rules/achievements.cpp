#include "rules/achievements.h"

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

/// All but one do, as in older results.
static bool conqueredAll(const TblHighScore &game) { return game.HSOwnCountries >= countries - 1; }

/// What a result is worth when so many of the games up to it conquered everybody.
static std::vector<int> earnedBy(const TblHighScore &game, std::ptrdiff_t conquests)
{
    constexpr int plague = 5, againstAllOdds = 7, veteran = 8;
    constexpr int hardest = 5, veteranWins = 25;
    std::vector<int> earned;
    if (game.HSMode == mode::zombies && isWon(game))
        earned.push_back(plague);
    if (game.HSDifficulty == hardest && isWon(game))
        earned.push_back(againstAllOdds);
    if (conquests >= 1)
        earned.push_back(conquestWith(game.HSCountryID));
    if (conquests >= veteranWins)
        earned.push_back(veteran);
    return earned;
}

static bool isClaimed(const World &world, int achievement)
{
    return world.saves.PlayerSettings().achievements[achievement] == 1;
}

bool activateAchievementCheck(const World &world, int achievement)
{
    if (achievement < 1 || isClaimed(world, achievement))
        return false;
    std::ptrdiff_t conquests = 0;
    return std::ranges::any_of(world.db.getHighScores(), [&](const TblHighScore &game) {
        conquests += conqueredAll(game);
        return std::ranges::count(earnedBy(game, conquests), achievement) > 0;
    });
}

bool hasEarnedAchievement(const World &world, const TblHighScore &game)
{
    if (world.db.CheckRecordedHighScore(game) == 0)
        return false;
    const auto conquests = conqueredAll(game) ? std::ranges::count_if(world.db.getHighScores(), conqueredAll) : 0;
    return std::ranges::any_of(earnedBy(game, conquests),
                               [&](int achievement) { return activateAchievementCheck(world, achievement); });
}

bool claimAchievement(World &world, int achievement)
{
    if (isClaimed(world, achievement))
        return false;
    world.saves.PlayerSettings().achievements.set(achievement, 1);
    world.saves.Save();
    return true;
}

#include "ui/start/showAchievementsScreen.h"

#include "rules/achievements.h"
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

void showAchievementsScreen::activated()
{
    PlaySound("z_achievements.ogg", true);
    Screen::activated();
}

void showAchievementsScreen::redraw(const Texts &texts)
{
    icon = "menu_achievements";
    title = texts[Text::achievements];
    subtitle = texts[Text::player_id] + ": " + std::to_string(h.uID);
    subtitle.show(h.uID > 0);
    back = texts[isPlaying() ? Text::map : Text::start_menu];
}

void showAchievementsScreen::UpdatePanel()
{
    std::vector<Row> rows;
    for (const int achievement : achievementsToEarn)
        rows.push_back(achievementRow(achievement));
    DataList.setRows(std::move(rows));
}

Row showAchievementsScreen::achievementRow(int achievement)
{
    const bool isClaimed = game.saves.PlayerSettings().achievements[achievement] == 1;
    Row row{.title = achievementTextTitle(achievement),
            .detail = achievementTextInformation(achievement),
            .pictures = {{.picture = achievementImage(achievement), .kind = Picture::Portrait}},
            .signs = {{.picture = achievementStatusImage(isClaimed), .role = isClaimed ? Role::Good : Role::Caption}}};
    if (activateAchievementCheck(h, achievement))
        row.buttons = {{.text = textOf(Text::claim_achievement),
                        .press = [this, achievement] { collect(achievement); },
                        .role = Role::Next}};
    return row;
}

void showAchievementsScreen::collect(int achievement)
{
    StopSound();
    if (claimAchievement(h, achievement))
        game.platform.reportAchievement(achievement);
    redrawNow();
}

bool showAchievementsScreen::isPlaying() { return ownCountry(h).PlayerID >= 1; }

void showAchievementsScreen::goBack() { open(isPlaying() ? To::showGameMainScreen : To::showGameStartScreen); }

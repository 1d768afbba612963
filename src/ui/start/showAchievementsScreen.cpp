#include "ui/start/showAchievementsScreen.h"

#include "rules/achievements.h"

void showAchievementsScreen::activated()
{
    PlaySound("z_achievements.ogg", true);
    ListScreen::activated();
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
    updateData = true;
}

bool showAchievementsScreen::isPlaying() { return ownCountry(h).PlayerID >= 1; }

void showAchievementsScreen::goBack() { open(isPlaying() ? To::showGameMainScreen : To::showGameStartScreen); }

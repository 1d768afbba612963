#pragma once

#include "ui/framework/list_screen.h"

std::string achievementTextTitle(int achievement);
/// What has to be done for it.
std::string achievementTextInformation(int achievement);
std::string achievementImage(int achievement);
std::string achievementStatusImage(int status);

/// What the player's games have earned, and what is still to be earned.
class showAchievementsScreen : public ListScreen {
    Q_OBJECT
public:
    using ListScreen::ListScreen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void UpdatePanel() override;
    void goBack() override;

private:
    bool isPlaying();
    Row achievementRow(int achievement);
    void collect(int achievement);
};

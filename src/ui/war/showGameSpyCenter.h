#pragma once

#include "ui/framework/screen.h"

/// An order to the spies, put together: the mission, its target, and what is known of its chance.
class showGameSpyCenter : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameSpyCenter)
    CONTROL(Label, spy_commit_text)
    CONTROL(List, order)
    CONTROL(List, explanation)
    CONTROL(List, skills)
    BUTTON(Button, SendMission, sendSpyMission())
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    Row missionTile(const Texts &texts);
    Row targetTile(const Texts &texts);
    void explain(const Texts &texts);
    void sendSpyMission();
};

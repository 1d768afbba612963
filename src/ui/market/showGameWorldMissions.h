#pragma once

#include "ui/framework/screen.h"

/// Twelve ventures: what each brings, takes, and how far it has come.
class showGameWorldMissions : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameWorldMissions)
    CONTROL(Button, jump)
    CONTROL(List, missions)
    BUTTON(Button, imageViewHelp, openOptionInformation())
public:
    using Screen::Screen;
    const Button *keyboardStart() const override { return &menu; }

protected:
    void activated() override;
    void check() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    Row missionRow(const Texts &texts, const TblWorldMissions &own, int mission);
    void selectMission(int selectedMission);
    void openOptionInformation();

    bool updateScreen = false;
};

#pragma once

#include "ui/framework/screen.h"

/// Who and what the game owes thanks to, and facts about the device for questions to the makers.
class showGameCreditScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameCreditScreen)
    CONTROL(Label, creditsText)
    CONTROL(Label, androidVersion)
    CONTROL(Label, screenMetrics)
    CONTROL(Label, screenDensity)
    CONTROL(Label, screenSize)
    CONTROL(Label, networkConnectivityTxt)
public:
    explicit showGameCreditScreen(Game &runningGame) : Screen(runningGame) { isRegistered = false; }

protected:
    void activated() override;
    void redraw(const Texts &) override {}
    void goBack() override { open(To::showGameStartScreen); }

private:
    void showDevice();
};

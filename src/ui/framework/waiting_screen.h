#pragma once

#include "ui/framework/screen.h"

/// Shows how far some work of its own has come, and opens the next screen when it is done. Whoever can't wait
/// presses Escape three times.
class WaitingScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(WaitingScreen)
    CONTROL(Progress, slider)
public:
    WaitingScreen(Game &runningGame, int allDone) : Screen(runningGame) { slider.setMost(allDone); }
    const char *sharedPage() const override { return "WaitingPage"; }
    void backKey() override;
    bool countsEscapes() const override { return true; }

protected:
    void firstFrame() override { h.countBackClicks = 0; }
    void check() override;
    void redraw(const Texts &texts) override { title = texts[Text::please_wait]; }
    void goBack() override { open(To::showGameStartScreen); }
    virtual void openNextScreen() = 0;

private:
    bool isDone() const { return slider.value() >= slider.most(); }
};

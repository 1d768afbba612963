#pragma once

#include "rules/united_nations.h"
#include "ui/framework/screen.h"

/// A resolution in three choices: what it asks for, of whom, and what is paid for votes. Before it is sent, it shows
/// what it costs and how the others are likely to vote. While a resolution waits for the player's vote, that comes
/// first.
class showGameUnitedNations : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameUnitedNations)
    CONTROL(List, choices)
    CONTROL(Label, cost)
    CONTROL(Label, forecastTitle)
    CONTROL(List, forecast)
    BUTTON(Button, listButton, leaveFor(To::showGameUnitedNationsList))
    BUTTON(Button, sendButton, sendUNRequest())
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    Row typeTile(const Texts &texts, const ResolutionRequest &request);
    Row targetTile(const Texts &texts, const ResolutionRequest &request);
    Row bribeTile(const Texts &texts, const ResolutionRequest &request);
    void showForecast(const Texts &texts, const ResolutionRequest &request);
    void showSelectBribePoolMenu();
    void sendUNRequest();

    bool wasEntered = false; ///< the hall is heard at the first visit only
};

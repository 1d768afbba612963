#pragma once

#include "news/reports.h"
#include "ui/framework/screen.h"

/// The full report of a war operation or an espionage mission: who did it to whom, what came of it in words and in
/// figures, and what the player can do about it. Whoever opens it tells it the report of the player's own order, or a
/// row of the news:
///
///     game.screens.get<ReportScreen>(To::showGameNewsWarResults).tellNews(WarID);
///     open(To::showGameNewsWarResults);
class ReportScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(ReportScreen)
    CONTROL(Label, resultsText)
    CONTROL(Image, SenderImage)
    CONTROL(Label, SenderText)
    CONTROL(Image, TargetImage)
    CONTROL(Label, TargetText)
    CONTROL(Image, gifPlayer)
    CONTROL(List, losses)   // a cell for each side
    CONTROL(List, findings) // a cell each
    CONTROL(List, notes)
    CONTROL(List, advice) // what would have helped
    BUTTON(Button, activateBtn, activateButton())
    BUTTON(WayBack, imageNewsTop, backKey())
public:
    /// The list of news and the room that such reports are opened from, and their names.
    struct Openers {
        To list, room;
        Text listName, roomName;
    };
    ReportScreen(Game &runningGame, Openers reportOpeners) : Screen(runningGame), openers(reportOpeners) {}
    const char *sharedPage() const override { return "ReportPage"; }
    virtual void tellNews(int id) = 0;

protected:
    void redraw(const Texts &texts) override;
    void goBack() override;
    void showGameMenu() override;

    void showSides(const ReportSide &sender, const ReportSide &target);
    virtual void activateButton() = 0;
    /// The player returns to the room, where nothing shall be chosen yet.
    virtual void forgetOrder() { h.targetCountry = 0; }

    bool fromNews = false;

private:
    const Openers openers;
};

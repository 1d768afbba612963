#pragma once

#include "state/diplomacy_report.h"
#include "ui/framework/screen.h"

/// What an order toward another country has brought: its scene, the news, and every figure that changed on both sides.
/// Whoever carried it out hands over the report, then opens the page:
///
///     game.screens.get<showGameDiplomacyResults>().tell(carryOut(h, order));
///     open(To::showGameDiplomacyResults);
class showGameDiplomacyResults : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameDiplomacyResults)
    CONTROL(Image, gifPlayer)
    CONTROL(Label, resultText)
    CONTROL(Image, SenderImage)
    CONTROL(Label, SenderText)
    CONTROL(Image, TargetImage)
    CONTROL(Label, TargetText)
    CONTROL(List, relations) // before and after
    CONTROL(List, changes)   // a cell for each side: before and after
    CONTROL(Label, othersText)
    CONTROL(List, others) // countries that took part or were concerned, too
    BUTTON(WayBack, backButton, leaveFor(origin()))
    BUTTON(Button, agreeAction, loadDiplomacyOptions())
public:
    using Screen::Screen;
    void tell(DiplomacyReport newReport) { report = std::move(newReport); }

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }

private:
    std::string outcome() const;
    void showRelations(const Texts &texts);
    void showOthers(const Texts &texts);
    /// The screen that such orders are given on.
    To origin() const;
    void loadDiplomacyOptions();

    DiplomacyReport report;
};

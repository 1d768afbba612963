#pragma once

#include "rules/votes.h"
#include "ui/framework/screen.h"

/// How the Assembly voted. A vote that was just cast is told country by country, until the player has seen enough; then
/// come the outcome, what follows, and what each country was paid.
class showGameUnitedNationsResolutionView : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameUnitedNationsResolutionView)
    CONTROL(Image, gifPlayer)
    CONTROL(Label, ResultsText)
    CONTROL(Label, outcome)
    CONTROL(Label, effect)
    CONTROL(List, tally)
    CONTROL(List, findings)
    CONTROL(List, board)
    CONTROL(List, DataList)
    BUTTON(Button, skipButton, tellAll())
    BUTTON(Button, nextButton, goOn())
public:
    using Screen::Screen;

    /// The next opening tells of this vote.
    void tell(ResolutionReport decided);
    void backKey() override;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameUnitedNations); }

private:
    bool isTelling() const { return told < report.votes.size(); }
    Task tellVotes();
    void tellAll();
    void showOutcome(const Texts &texts);
    void showVotes(const Texts &texts);
    std::vector<Row> bribes(const Texts &texts) const;
    std::vector<Row> followed(const Texts &texts) const;
    void goOn();
    /// Who reads there of a vote, or goes to vote, has more to read.
    bool comesFromBriefing() const { return opener == To::popEnterGameMessage || h.briefingIsDue; }

    ResolutionReport report;
    std::size_t told = 0; ///< votes so far
    bool isFresh = false;
};

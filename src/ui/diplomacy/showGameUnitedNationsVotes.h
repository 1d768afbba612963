#pragma once

#include "ui/framework/screen.h"

/// Who wants what of whom, and three ways to vote, each with what it brings. The player's vote decides: all others
/// follow at once.
class showGameUnitedNationsVotes : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameUnitedNationsVotes)
    CONTROL(Image, gifPlayer)
    CONTROL(Image, SenderImage)
    CONTROL(Label, SenderText)
    CONTROL(Image, UNTypeImage)
    CONTROL(Image, TargetImage)
    CONTROL(Label, TargetText)
    CONTROL(Label, ResultsText)
    CONTROL(Label, proposal) // without who makes it
    CONTROL(Label, effect)
    CONTROL(Label, forecastTitle)
    CONTROL(List, forecast)
    CONTROL(List, votes)
public:
    using Screen::Screen;

protected:
    void activated() override;
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::showGameUnitedNations); }

private:
    void forgetResolutions();
    std::string sideText(int country);
    void showProposal(const Texts &texts, const TblUnitedNationsResolutions &resolution);
    Row choice(const Texts &texts, int vote);
    void sendVote(int voteGet);
};

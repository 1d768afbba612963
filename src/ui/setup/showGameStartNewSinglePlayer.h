#pragma once

#include "ui/setup/setup_screen.h"

/// Puts a game for one player together.
class showGameStartNewSinglePlayer : public SetupScreen {
    Q_OBJECT
public:
    using SetupScreen::SetupScreen;

protected:
    void created() override;
    void activated() override;
    void redraw(const Texts &texts) override;
    void startGameClicked() override;
    void goBackButton() override { leaveFor(To::showGameStartSinglePlayerScreen); }

private:
    std::vector<Choice> mainChoices(const Texts &texts) const;
    std::vector<Choice> budgetChoices(const Texts &texts) const;
    std::vector<Choice> ruleChoices(const Texts &texts) const;
    int missingChoice() const;
};

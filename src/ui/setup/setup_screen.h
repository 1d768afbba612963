#pragma once

#include "ui/framework/screen.h"

/// The rules of a new game, one a row, and the button that starts it.
class SetupScreen : public Screen {
    Q_OBJECT
    NAME_IN_QML(SetupScreen)
    CONTROL(List, choices)
    BUTTON(Button, information, showInformation())
    BUTTON(Button, startGame, startGameClicked())
public:
    explicit SetupScreen(Game &runningGame) : Screen(runningGame) { information.hide(); }
    const char *sharedPage() const override { return "SetupPage"; }

protected:
    struct Choice {
        std::string subject, chosen;
        std::string picture;
        To menu;
        bool isMissing = false; ///< the game can't start without it
        bool visible = true;
        Picture kind = Picture::Icon;
    };

    /// Of a game of that kind, gameKind::, as they were left.
    void readRules(int kind);
    /// Points the player to the first choice that is missing, else to the start.
    void showChoices(const std::vector<Choice> &all);
    void redraw(const Texts &texts) override;
    /// The forces of all countries at the start are for devices with memory to spare.
    bool canShowForces() const { return game.platform.deviceFacts().systemMemory >= 16'000; }
    /// "Human players: 3", or only the name while there are none.
    static std::string counted(const std::string &name, int number)
    {
        return number < 1 ? name : name + ": " + std::to_string(number);
    }
    void goBack() override { open(To::showGameStartScreen); }

    /// What these rules are about, for setups that show the button.
    virtual void showInformation() {}
    virtual void startGameClicked() = 0;
};

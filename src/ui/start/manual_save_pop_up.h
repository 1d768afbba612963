#pragma once

#include "ui/framework/pop_up.h"

/// Asks about the one game that the player can keep beside the running one. Games of several people on one device
/// cannot be kept.
class ManualSavePopUp : public PopUp {
    Q_OBJECT
public:
    using PopUp::PopUp;

protected:
    void activated() final;
    virtual void begin() {}
    /// Not on the way into a game.
    bool isPlaying() const { return opener != To::showGameStartSinglePlayerScreen; }
    void redrawMessage(const Texts &texts) override;
    virtual void redrawQuestion(const Texts &texts) = 0;
    /// The question, and the game that was kept before.
    std::string about(const std::string &question) const;
    void clickNo() override { backKey(); }
    void goBack() override { open(To::showGameMainScreen); }
};

#pragma once

#include "ui/framework/phrase.h"
#include "ui/framework/pop_up.h"

/// A way for the player to end his part in a running match, once he is sure.
struct MatchExit {
    To popUp;
    Text title;
    Phrase question;
    int status; ///< that the server is told of the player, one of fate::
    To next;
};

class MatchExitPopUp : public PopUp {
    Q_OBJECT
public:
    MatchExitPopUp(Game &runningGame, const MatchExit *itsExit) : PopUp(runningGame), way(*itsExit) {}

protected:
    void activated() override;
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { start(leave()); }
    void goBack() override { open(To::showGameMultiplayerOnlineGameLobby); }

private:
    Task leave();

    const MatchExit &way;
};

void addMatchExits(Screens &screens);

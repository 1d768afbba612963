#pragma once

#include "ui/multiplayer/leaving_pop_up.h"

/// A way for the player to end his part in a running match, once he is sure.
struct MatchExit {
    To popUp;
    Text title;
    Phrase question;
    int status; ///< that the server is told of the player, one of fate::
    To next;
};

class MatchExitPopUp : public LeavingPopUp {
    Q_OBJECT
public:
    MatchExitPopUp(Game &runningGame, const MatchExit *itsExit)
        : LeavingPopUp(runningGame, itsExit->title, itsExit->question, To::showGameMultiplayerOnlineGameLobby),
          way(*itsExit)
    {
    }

private:
    Task leave() override;

    const MatchExit &way;
};

void addMatchExits(Screens &screens);

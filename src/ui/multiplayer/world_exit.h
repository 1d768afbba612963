#pragma once

#include "ui/multiplayer/leaving_pop_up.h"

#include <map>

/// A way out of a world that has not begun, once the player is sure.
struct WorldExit {
    To popUp;
    Answer (Online::*request)(int worldID);
    Text title, question;
    std::map<int, int> refusals; ///< messages for the answers of the server
    To afterRefusal;
};

class WorldExitPopUp : public LeavingPopUp {
    Q_OBJECT
public:
    WorldExitPopUp(Game &runningGame, const WorldExit *itsExit)
        : LeavingPopUp(runningGame, itsExit->title, itsExit->question, To::showGameMultiplayerOnlineCountriesSelect),
          way(*itsExit)
    {
    }

private:
    Task leave() override;

    const WorldExit &way;
};

void addWorldExits(Screens &screens);

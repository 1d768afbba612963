#pragma once

#include "ui/framework/pop_up.h"

#include <map>

/// A way out of a world that has not begun, once the player is sure.
struct WorldExit {
    To popUp;
    Answer (Online::*request)(int worldID);
    Text title, question;
    std::map<int, int> refusals; ///< messages for the answers of the server
    To afterRefusal;
};

class WorldExitPopUp : public PopUp {
    Q_OBJECT
public:
    WorldExitPopUp(Game &runningGame, const WorldExit *itsExit) : PopUp(runningGame), way(*itsExit) {}

protected:
    void activated() override;
    void redrawMessage(const Texts &texts) override;
    void clickYes() override { start(leave()); }
    void goBack() override { open(To::showGameMultiplayerOnlineCountriesSelect); }

private:
    Task leave();

    const WorldExit &way;
};

void addWorldExits(Screens &screens);

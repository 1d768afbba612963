#pragma once

#include "ui/framework/pop_up.h"
#include "ui/setup/setup_menu.h"

/// The ways to search for worlds: all that are open, or by a number or rule that another page asks for.
class menuSelectMultiplayerSearchWorldsOptions : public WorldFilterMenu {
    Q_OBJECT
public:
    explicit menuSelectMultiplayerSearchWorldsOptions(Game &runningGame)
        : WorldFilterMenu(runningGame, 0, &WorldSearch::searchOption)
    {
    }

protected:
    void redrawOptions(const Texts &texts) override;
};

/// A search by a number that the player types.
struct NumberSearch {
    To popUp;
    int option;
    int WorldSearch::*number;
    Text title, prompt;
};

class NumberSearchPopUp : public PopUp {
    Q_OBJECT
public:
    NumberSearchPopUp(Game &runningGame, const NumberSearch *itsSearch) : PopUp(runningGame), search(*itsSearch) {}

protected:
    void activated() override;
    void redrawMessage(const Texts &texts) override;
    void clickYes() override;
    void goBack() override { open(To::showGameMultiplayerOnlineWorldsLobby); }

private:
    const NumberSearch &search;
};

void addWorldSearch(Screens &screens);

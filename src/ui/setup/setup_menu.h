#pragma once

#include "ui/framework/option_menu.h"

/// A menu of the new game's setup. It leads back to the setup of the kind of game that is being put together.
class SetupMenu : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redraw(const Texts &texts) override;
    void goBack() override;
};

/// A menu of the setup that also filters the search for online worlds: then it shows those that the server has found.
class WorldFilterMenu : public SetupMenu {
    Q_OBJECT
public:
    /// The search option that the menu is for, and what it filters by.
    WorldFilterMenu(Game &runningGame, int option, int WorldSearch::*filteredBy);

protected:
    void goBack() override;

    bool isFilter() const { return h.typeOfGamePlaying == gameKind::online && h.searchOption == searchOption; }
    void searchWorlds(int value);

private:
    const int searchOption;
    int WorldSearch::*const filter;
};

#pragma once

#include "ui/framework/option_menu.h"

/// The filters of a list of the game server.
class FilterMenu : public OptionMenu {
    Q_OBJECT
public:
    FilterMenu(Game &runningGame, To filteredList) : OptionMenu(runningGame), list(filteredList) {}

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(list); }

private:
    const To list;
};

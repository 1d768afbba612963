#pragma once

#include "rules/diplomacy_orders.h"
#include "ui/framework/option_menu.h"

/// A menu for orders toward other countries. One that the player reads about first is given when he comes back.
class DiplomacyMenu : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void activated() override;
    void check() override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameDiplomacy); }

    /// A press on an action: with help on, or where much is at stake, the player reads about it first.
    void selectedRelations(int action);
    virtual void selectedRelationsAction(int action) = 0;
};

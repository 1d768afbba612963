#pragma once

#include "rules/war_orders.h"
#include "ui/framework/option_menu.h"

/// The operations of the war room's open view, and what each takes.
class menuSelectWarAction : public OptionMenu {
    Q_OBJECT
public:
    using OptionMenu::OptionMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBackButton() override { backKey(); }
    void goBack() override { open(To::showGameWarRoom); }

private:
    std::string whyNotThere(const Texts &texts, const WarOrder &order);
    void selectedWarAction(int operation);
};

#pragma once

#include "ui/diplomacy/deal_menu.h"

/// What another country offers, with who it is and what accepting brings.
class menuSelectDiplomacyNews : public DealMenu {
    Q_OBJECT
public:
    using DealMenu::DealMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(opener); }
    void goBackButton() override { backKey(); }
};

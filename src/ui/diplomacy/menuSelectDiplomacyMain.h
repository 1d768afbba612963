#pragma once

#include "ui/diplomacy/diplomacy_menu.h"

/// Which countries the list of relations shall show, and the declarations of war on many at once.
class menuSelectDiplomacyMain : public DiplomacyMenu {
    Q_OBJECT
public:
    using DiplomacyMenu::DiplomacyMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void selectedRelationsAction(int action) override;

private:
    Row warOption(const Texts &texts, int action);
    void showFiltered(int diplomacyTypeShow);
};

#pragma once

#include "ui/diplomacy/diplomacy_menu.h"

/// What can be done with a country: each offer with its price and what it is likely to bring, and below what would take
/// other relations.
class menuSelectDiplomacyAction : public DiplomacyMenu {
    Q_OBJECT
    NAME_IN_QML(DiplomacyAction)
    CONTROL(List, standing) // the country, and how one stands with it
    CONTROL(Label, giftText)
    CONTROL(List, gifts)
    CONTROL(List, shows)
    CONTROL(Label, closedText)
    CONTROL(List, closed)
public:
    using DiplomacyMenu::DiplomacyMenu;
    const Button *keyboardStart() const override { return &back; }

protected:
    void redrawOptions(const Texts &texts) override;
    void selectedRelationsAction(int action) override;

private:
    void showStanding();
    void showOffers(const Texts &texts);
    void showClosed(const Texts &texts);
    Row optionRow(const Texts &texts, int action);
    Row giftRow(int action);
    Row viewRow(int action);

    void showRelations(int action);
};

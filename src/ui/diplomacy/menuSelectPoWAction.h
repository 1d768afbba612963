#pragma once

#include "rules/prisoners.h"
#include "ui/diplomacy/deal_menu.h"

/// What can become of the prisoners that lie between the player's country and another.
class menuSelectPoWAction : public DealMenu {
    Q_OBJECT
public:
    using DealMenu::DealMenu;

protected:
    void redrawOptions(const Texts &texts) override;
    void goBack() override { open(To::showGamePoW); }
    void goBackButton() override { backKey(); }

private:
    Row optionOf(const Texts &texts, PrisonerOrder::Deal deal);
    std::string prospects(const Texts &texts, const PrisonerOrder &order) const;
    std::string nobodyToExchange(const Texts &texts, const PrisonerOrder &order) const;
    void agree(const PrisonerOrder &order);
};

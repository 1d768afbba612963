#pragma once

#include "rules/arms_market.h"
#include "ui/framework/screen.h"

/// What one supplier offers: the model, how many of its kind are there already, and the price.
class showGameBuyWeaponsSupplier : public Screen {
    Q_OBJECT
    NAME_IN_QML(GameBuyWeaponsSupplier)
    CONTROL(Image, weaponsSupplierImage)
    CONTROL(Label, weaponsSupplierText)
    CONTROL(List, columns)
    CONTROL(List, offers)
public:
    using Screen::Screen;
    /// One weapon is bought after the other.
    bool staysInPlace() const override { return opener == To::menuBuyWeaponsFromSupplier; }

protected:
    void redraw(const Texts &texts) override;
    void goBack() override { open(To::menuSelectMain); }
    void goBackButton() override { leaveFor(To::showGameBuyWeapons); }

private:
    std::string supplierLine(const Texts &texts, bool hasOffers);
    std::string obstacle(const Texts &texts, const ArmsOffer &offer) const;
    Row offerRow(const Texts &texts, const ArmsOffer &offer);
    void selectWeaponSupplier(int weaponType);
};

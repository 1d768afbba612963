#include "ui/market/showGameBuyWeaponsMarket.h"

#include "rules/arms_market.h"
#include "state/amounts.h"
#include "state/map.h"

void showGameBuyWeaponsMarket::activated()
{
    Q_EMIT fastScrollUp();
    updateScreenLanguage();
}

void showGameBuyWeaponsMarket::redraw(const Texts &texts)
{
    h.getPlayingCountryData();
    icon.setPicture(Map::CountryLeaderImageSprite(h.X.PlayerID), Picture::Portrait);
    title = texts[Text::foreign_suppliers];
    money = texts[Text::treasury] + ": " + millions(texts, h.X.Money);
    back = texts[Text::weapons_market];
    menu = texts[Text::menu];
    std::vector<Row> rows;
    for (const int supplier : foreignSuppliers)
        rows.push_back(supplierRow(supplier));
    suppliers.setRows(std::move(rows));
}

Row showGameBuyWeaponsMarket::supplierRow(int supplier)
{
    const int relation = relationWithSupplier(h, h.X, supplier);
    const bool isAtWar = keepsArmsForWar(h, h.X, supplier);
    const bool sells = !isAtWar && hasArmsToSell(h, h.X, supplier) && isWillingToSell(h, h.X, supplier);
    return {.title = Map::CountryText(supplier),
            // Who doesn't trust the buyer says so, whatever there is.
            .detail = (sells ? "" : "✕ ") + SupplierText(relation, !isAtWar, sells || relation < level::cool),
            .pictures = {{.picture = Map::CountryImageSprite(supplier)}},
            .press = [this, supplier] { selectWeaponSupplier(supplier); },
            .enabled = sells,
            .visible = supplier != h.X.PlayerID && relation <= level::alliance};
}

void showGameBuyWeaponsMarket::selectWeaponSupplier(int supplierID)
{
    StopSound();
    h.SupplierID = supplierID;
    open(To::showGameBuyWeaponsSupplier);
}

#include "ui/market/showGameBuyWeaponsMarket.h"

#include "rules/arms_market.h"
#include "state/map.h"
#include "ui/market/supplier_texts.h"

void showGameBuyWeaponsMarket::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[Text::foreign_suppliers];
    showTreasury(texts);
    back = texts[Text::weapons_market];
    menu = texts[Text::menu];
    cutOff = cutOffText(h, own.PlayerID);
    cutOff.setRole(Role::Danger);
    std::vector<Row> rows;
    for (const int supplier : foreignSuppliers)
        rows.push_back(supplierRow(supplier));
    suppliers.setRows(std::move(rows));
}

Row showGameBuyWeaponsMarket::supplierRow(int supplier)
{
    const Country own = ownCountry(h);
    const int relation = relationWithSupplier(h, own, supplier);
    const bool isAtWar = keepsArmsForWar(h, own, supplier);
    const bool sells = !isAtWar && hasArmsToSell(h, own, supplier) && isWillingToSell(h, own, supplier);
    return {.title = Map::CountryText(supplier),
            // Who doesn't trust the buyer says so, whatever there is.
            .detail = (sells ? "" : "✕ ") + SupplierText(relation, !isAtWar, sells || relation < level::cool),
            .pictures = {{.picture = Map::CountryImageSprite(supplier)}},
            .press = [this, supplier] { selectWeaponSupplier(supplier); },
            .enabled = sells,
            .visible = supplier != own.PlayerID && relation <= level::alliance};
}

void showGameBuyWeaponsMarket::selectWeaponSupplier(int supplierID)
{
    h.SupplierID = supplierID;
    leaveFor(To::showGameBuyWeaponsSupplier);
}

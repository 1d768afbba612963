#include "ui/market/menuBuyWeaponsFromSupplier.h"

#include "rules/arms_market.h"
#include "state/amounts.h"
#include "ui/market/supplier_texts.h"

void menuBuyWeaponsFromSupplier::redrawOptions(const Texts &texts)
{
    const Country own = ownCountry(h);
    const int type = h.weaponTypeCheckID;
    const std::string kind = texts[unitType(type).name], model = modelName(own, h.SupplierID, type);
    title = texts[Text::buy] + ": " + kind + (model == kind || model.empty() ? "" : " - " + model);
    subtitle = limitsText(texts, own, h.SupplierID);

    const ArmsOffer offer = armsOffer(h, own.PlayerID, h.SupplierID, type);
    const auto option = [&](const std::string &name, int units) {
        return Row{.title = name, .detail = millions(texts, priceOf(offer, units)), .press = [this, units] {
                       totalBuyClicked(units);
                   }};
    };
    std::vector<Row> rows;
    for (const int units : quantities(offer))
        rows.push_back(option(getFormatedAmount(units), units));
    if (!rows.empty() && type != weapon::AircraftCarriers)
        rows.push_back(option(texts[Text::maximum] + ": " + getFormatedAmount(offer.most), offer.most));
    options.setRows(std::move(rows));
}

void menuBuyWeaponsFromSupplier::totalBuyClicked(int units)
{
    const Country own = ownCountry(h);
    const ArmsOrder order{own.PlayerID, h.SupplierID, h.weaponTypeCheckID, units};
    h.unitsMaxCanBuy = armsOffer(h, order.country, order.supplier, order.type).most; // the message tells it
    if (const int refusal = whyNot(h, order))
        return openMessage(refusal, To::menuBuyWeaponsFromSupplier);
    carryOut(h, order);
    PlaySound(units == 1 ? "buysell.ogg" : "buysellmany.ogg", false);
    open(own.Mode == mode::armsTrade ? To::showGameBuyWeapons : To::showGameBuyWeaponsSupplier);
}

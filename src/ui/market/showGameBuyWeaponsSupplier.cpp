#include "ui/market/showGameBuyWeaponsSupplier.h"

#include "rules/borders.h"
#include "state/amounts.h"
#include "state/map.h"
#include "ui/market/supplier_texts.h"
#include "ui/market/technology_texts.h"

void showGameBuyWeaponsSupplier::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    if (h.SupplierID < 1 || (h.SupplierID > 1000 && h.SupplierID < ownIndustry))
        h.SupplierID = ownIndustry;
    const bool isOwn = h.SupplierID == ownIndustry, isBlack = h.SupplierID == blackMarketSupplier;
    showLeader();
    title = texts[isBlack ? Text::black_market : isOwn ? Text::military_industry : Text::weapons_market];
    title.speak(isOwn || isBlack ? "" : texts[Text::weapons_market] + ": " + Map::CountryText(h.SupplierID));
    showTreasury(texts);
    weaponsSupplierImage = Map::CountryImageSprite(isOwn ? own.PlayerID : h.SupplierID);
    back = texts[Text::weapons_market];
    menu = texts[Text::menu];
    const std::vector<ArmsOffer> offered = armsOffers(h, own.PlayerID, h.SupplierID);
    weaponsSupplierText = supplierLine(texts, !offered.empty());
    std::vector<Row> names, rows;
    for (const ArmsOffer &offer : offered)
        rows.push_back(offerRow(texts, offer));
    if (!rows.empty())
        names = {{.title = texts[Text::weapon_type]}, {.title = texts[Text::owned]}, {.title = texts[Text::price]}, {}};
    columns.setRows(std::move(names));
    offers.setRows(std::move(rows));
}

std::string showGameBuyWeaponsSupplier::supplierLine(const Texts &texts, bool hasOffers)
{
    const Country own = ownCountry(h);
    const std::string cutOff = cutOffText(h, own.PlayerID);
    if (h.SupplierID == ownIndustry) { // a small one can't build anything yet
        const Text word = hasOffers ? Text::industry_builds_to_order : Text::no_weapons_for_sale;
        return (cutOff.empty() ? texts[word] : cutOff) + "\n" + monthlyOutputText(texts, own);
    }
    if (!cutOff.empty())
        return cutOff;
    if (h.SupplierID == blackMarketSupplier)
        return Map::CountryText(outside::blackMarket) + "\n" + SupplierText(level::alliance, true, true);
    const std::string limits = limitsText(texts, own, h.SupplierID);
    return Map::CountryText(h.SupplierID) + "\n" +
           SupplierText(relationWithSupplier(h, own, h.SupplierID), true, true) + // it has let the buyer in
           (limits.empty() ? "" : " " + limits);
}

/// Why nothing of the offer can be bought, when neither its price nor the line above the offers says it.
std::string showGameBuyWeaponsSupplier::obstacle(const Texts &texts, const ArmsOffer &offer) const
{
    const Country own = ownCountry(h);
    const UnitType &unit = unitType(offer.type);
    if (offer.type == weapon::Mercenaries)
        return filled(texts[Text::most_soldiers], {{"number", getFormatedAmount(mostWithMercenaries(own))}});
    if (offer.most >= 1 || offer.price > own.Money || isCutOff(h, own.PlayerID))
        return "";
    if (own.Money < unit.leastMoney)
        return filled(texts[Text::treasury_from], {{"price", millions(texts, unit.leastMoney)}});
    if (own.*unit.stock >= mostOfOneType)
        return texts[Text::maximum] + ": " + getFormatedAmount(mostOfOneType);
    return texts[Text::none_to_spare];
}

Row showGameBuyWeaponsSupplier::offerRow(const Texts &texts, const ArmsOffer &offer)
{
    const Country own = ownCountry(h);
    const int type = offer.type;
    const UnitType &unit = unitType(type);
    const std::string kind = texts[unit.name], model = modelName(own, h.SupplierID, type);
    const i64 held = unit.stock ? withArmies(h, own.PlayerID).*unit.stock : own.Troops + own.Reserves;
    const std::string owned = getFormatedAmount(held),
                      price = type == weapon::Mercenaries
                                  ? filled(texts[Text::millions_of_dollars], {{"amount", "0.1"}})
                                  : millions(texts, offer.price);
    const std::string why = obstacle(texts, offer), parting = why.empty() ? "" : ". ";
    return {.title = model,
            .detail = model == kind ? why : kind + parting + why,
            .pictures = {{.picture = std::string(unit.picture)}},
            .cells = {{.label = texts[Text::owned], .value = owned, .role = held == 0 ? Role::Caption : Role::Text},
                      {.label = texts[Text::price],
                       .value = price,
                       .role = offer.price > own.Money ? Role::Danger : Role::Text}},
            .buttons = {{.text = texts[Text::buy],
                         .press = [this, type] { selectWeaponSupplier(type); },
                         .spoken = texts[Text::buy] + ": " + model + ", " + texts[Text::owned] + " " + owned + ", " +
                                   texts[Text::price] + " " + price,
                         .enabled = offer.most >= 1}}};
}

void showGameBuyWeaponsSupplier::selectWeaponSupplier(int weaponType)
{
    h.weaponTypeCheckID = weaponType;
    leaveFor(To::menuBuyWeaponsFromSupplier);
}

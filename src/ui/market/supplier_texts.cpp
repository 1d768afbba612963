#include "ui/market/supplier_texts.h"

#include "news/words.h"

std::string SupplierText(int supplierRelations, bool isAtPeace, bool hasWeaponsToSell)
{
    const std::string nothing = textOf(Text::no_weapons_for_sale);
    if (!isAtPeace)
        return textOf(Text::at_war) + ". " + nothing;
    if (!hasWeaponsToSell)
        return nothing;
    constexpr Text refusals[] = {Text::at_war_with_you, Text::only_a_cease_fire, Text::hostile_to_you,
                                 Text::too_little_trust, Text::too_little_trust};
    constexpr Text offers[] = {Text::sells_apcs, Text::sells_land_weapons, Text::sells_all_but_missiles_and_robots,
                               Text::sells_all_but_robots, Text::sells_all_weapons};
    if (supplierRelations >= 1 && supplierRelations <= 5)
        return textOf(refusals[supplierRelations - 1]) + " " + nothing;
    if (supplierRelations >= 6 && supplierRelations <= 10)
        return textOf(offers[supplierRelations - 6]);
    return supplierRelations == 100 ? textOf(Text::industry_builds_to_order) : "";
}

std::string modelName(const Country &buyer, int supplier, int type)
{
    const bool isOwnModel = supplier == ownIndustry && type != weapon::AircraftCarriers;
    return SuperPowersUnitsText(isOwnModel ? buyer.PlayerID : supplier, type);
}

std::string cutOffText(const Vantor_Handler &h, int country)
{
    if (underArmsEmbargo(h, country))
        return textOf(Text::barred_from_weapons);
    return isBlockaded(h, country) ? blockadeText(h) : "";
}

std::string limitsText(const Texts &texts, const Country &buyer, int supplier)
{
    if (buyer.Mode != mode::armsTrade)
        return "";
    return texts[Text::buy_once_a_month] +
           (sellsOwnArms(buyer, supplier) ? " " + texts[Text::how_much_countries_sell] : "");
}

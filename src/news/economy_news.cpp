#include "news/news.h"

#include "platform/texts.h"
#include "rules/weapons.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

/// By what was invested in, from 1. Protections against one danger have their name instead.
constexpr Text civilResearch[] = {
    noText, Text::GAMEDETX353, Text::GAMEDETX354, Text::GAMEDETX355,           Text::GAMEDETX356, Text::GAMEDETX357,
    noText, Text::GAMEDETX358, Text::GAMEDETX688, Text::news_better_relations,
};
constexpr Text protections[] = {Text::GAMEUPDATE1012, Text::GAMEUPDATE1014, Text::GAMEUPDATE1019, Text::GAMEUPDATE1021,
                                Text::GAMEUPDATE1023};
constexpr int firstProtection = 10;

constexpr std::pair<int, Text> militaryResearch[] = {
    {9, Text::GAMEDETX367},  {10, Text::GAMEDETX368}, {13, Text::GAMEDETX361},
    {14, Text::GAMEDETX362}, {15, Text::GAMEDETX363}, {18, Text::GAMEDETX689},
    {19, Text::GAMDEETX690}, {20, Text::GAMDEETX691}, {21, Text::GAMDEETX692},
};

std::string civilResearchText(int kind)
{
    if (kind >= 0 && kind < firstProtection)
        return textOf(civilResearch[kind]);
    if (kind < 0 || kind >= firstProtection + static_cast<int>(std::size(protections)))
        return "";
    return textOf(Text::GAMEUPDATE1158) + " " + textOf(protections[kind - firstProtection]);
}

std::string militaryResearchText(int kind)
{
    const auto found = std::ranges::find(militaryResearch, kind, &std::pair<int, Text>::first);
    return found == std::end(militaryResearch) ? "" : textOf(found->second);
}

std::string purchaseText(const TblEconomyNews &row)
{
    if (row.EconomyUnitType < weapon::APCs || row.EconomyUnitType >= weapon::count)
        return "";
    const int supplier = row.EconomySupplier;
    const std::string goods =
        " " + getFormatedAmount(row.EconomyUnitsBought) + " " + SuperPowersUnitsText(supplier, row.EconomyUnitType);
    if (supplier == row.EconomyPlayerID)
        return textOf(Text::GAMEDETX694) + goods + " " + textOf(Text::GAMDEETX693);
    return textOf(Text::GAMEDETX406) + goods + " - " +
           (supplier == blackMarketSupplier ? textOf(Text::GAMEDETX591) : Map::CountryText(supplier));
}

} // namespace

std::string News::EconomyNewsText(const TblEconomyNews &row)
{
    switch (row.EconomyType) {
    case 1: return civilResearchText(row.EconomyUnitType);
    case 2: return purchaseText(row);
    case 3: return militaryResearchText(row.EconomyUnitType);
    default: return "";
    }
}

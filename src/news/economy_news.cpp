#include "news/news.h"

#include "news/words.h"
#include "platform/texts.h"
#include "rules/weapons.h"
#include "state/amounts.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

/// By what was invested in, from 1. Protections against one danger have their name instead.
constexpr Text civilResearch[] = {
    noText,
    Text::invested_in_education,
    Text::invested_in_science,
    Text::invested_in_industry,
    Text::invested_in_national_security,
    Text::invested_in_welfare,
    noText,
    Text::invested_in_military_industry,
    Text::invested_in_agriculture,
    Text::better_with_outside_power,
};
constexpr Text protections[] = {Text::blackout, Text::gas_masks, Text::nuclear_shelters, Text::bodyguards,
                                Text::bank_vault};
constexpr int firstProtection = 10;

constexpr std::pair<int, Text> militaryResearch[] = {
    {9, Text::worked_on_ballistic_missiles}, {10, Text::worked_on_interceptor_missiles},
    {13, Text::worked_on_nuclear_warheads},  {14, Text::worked_on_biological_warheads},
    {15, Text::worked_on_chemical_warheads}, {18, Text::worked_on_robotics},
    {19, Text::worked_on_space_technology},  {20, Text::worked_on_energy},
    {21, Text::prepared_sea_invasions},
};

/// By the type of the news and what was invested in, bought or researched.
// clang-format off
constexpr std::array<std::string_view, 24> pictures[] = {
    {"", "t_education", "t_science", "t_industry", "t_army_upkeep", "t_welfare", "t_banks", "t_militaryindustry",
     "t_agriculture", "t_international", "t_blackout", "t_gasmasks", "t_nuclearshelter", "t_uzbekguards", "t_safebank"},
    {"", "", "u_apcs", "u_tanks", "u_robots", "u_artillery", "u_antiair", "u_helicopters", "u_uavs", "u_jets",
     "u_ships", "u_submarines", "u_ballistic", "u_antiballistic", "u_aircraftcarriers"},
    {"", "t_troops", "t_tanks", "t_artillery", "t_antiair", "t_jets", "t_helicopters", "t_ships", "t_submarines",
     "t_ballistic", "t_antiballistic", "t_spy", "t_antispy", "t_atom", "t_biological", "t_chemical", "t_apcs",
     "t_robots", "t__robotics", "t__space", "t_energy", "t__sea_invasion", "t_uavs", "t_aircraftcarriers"},
};
// clang-format on

std::string civilResearchText(int kind)
{
    if (kind >= 0 && kind < firstProtection)
        return textOf(civilResearch[kind]);
    if (kind < 0 || kind >= firstProtection + static_cast<int>(std::size(protections)))
        return "";
    return textOf(Text::paid_for_protection) + " " + textOf(protections[kind - firstProtection]);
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
        " " + counted(SuperPowersUnitsText(supplier, row.EconomyUnitType), row.EconomyUnitsBought);
    if (supplier == row.EconomyPlayerID)
        return textOf(Text::built) + goods + " " + textOf(Text::in_its_own_factories);
    return textOf(Text::bought) + goods + " - " +
           (supplier == blackMarketSupplier ? textOf(Text::black_market) : Map::CountryText(supplier));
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

std::string News::economyNewsTypeImageSprite(int newsType, int newsExtraType)
{
    const bool isKnown = newsType >= 1 && newsType <= 3 && newsExtraType >= 1 && newsExtraType <= 23;
    const std::string_view picture = isKnown ? pictures[newsType - 1][newsExtraType] : "";
    return drawable(picture.empty() ? "icon_economy" : picture);
}

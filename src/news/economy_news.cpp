#include "news/news.h"

#include "news/words.h"
#include "platform/texts.h"
#include "rules/weapons.h"
#include "state/amounts.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

struct Line {
    Text text;
    std::string_view picture;
};
// clang-format off
/// By investment::. Protections have their name instead of a sentence; banks are bought quietly.
constexpr Line investments[] = {
    {noText, ""},
    {Text::invested_in_education, "t_education"},
    {Text::invested_in_science, "t_science"},
    {Text::invested_in_industry, "t_industry"},
    {Text::invested_in_national_security, "t_army_upkeep"},
    {Text::invested_in_welfare, "t_welfare"},
    {noText, "t_banks"},
    {Text::invested_in_military_industry, "t_militaryindustry"},
    {Text::invested_in_agriculture, "t_agriculture"},
    {Text::better_with_outside_power, "t_international"},
    {Text::blackout, "t_blackout"},
    {Text::gas_masks, "t_gasmasks"},
    {Text::nuclear_shelters, "t_nuclearshelter"},
    {Text::bodyguards, "t_uzbekguards"},
    {Text::bank_vault, "t_safebank"},
};
/// By research::. The news tell of some only.
constexpr Line researches[] = {
    {noText, ""},
    {noText, "t_troops"},
    {noText, "t_tanks"},
    {noText, "t_artillery"},
    {noText, "t_antiair"},
    {noText, "t_jets"},
    {noText, "t_helicopters"},
    {noText, "t_ships"},
    {noText, "t_submarines"},
    {Text::worked_on_ballistic_missiles, "t_ballistic"},
    {Text::worked_on_interceptor_missiles, "t_antiballistic"},
    {noText, "t_spy"},
    {noText, "t_antispy"},
    {Text::worked_on_nuclear_warheads, "t_atom"},
    {Text::worked_on_biological_warheads, "t_biological"},
    {Text::worked_on_chemical_warheads, "t_chemical"},
    {noText, "t_apcs"},
    {noText, "t_robots"},
    {Text::worked_on_robotics, "t__robotics"},
    {Text::worked_on_space_technology, "t__space"},
    {Text::worked_on_energy, "t_energy"},
    {Text::prepared_sea_invasions, "t__sea_invasion"},
    {noText, "t_uavs"},
    {noText, "t_aircraftcarriers"},
};
// clang-format on

bool isWeapon(int kind) { return kind >= weapon::APCs && kind < weapon::count; }

Line lineOf(int newsType, int kind)
{
    const auto lineIn = [=](std::span<const Line> list) {
        return kind >= 1 && kind < std::ssize(list) ? list[static_cast<std::size_t>(kind)] : Line{noText, ""};
    };
    switch (newsType) {
    case economyNews::investment: return lineIn(investments);
    case economyNews::purchase: return {noText, isWeapon(kind) ? unitType(kind).picture : ""};
    case economyNews::research: return lineIn(researches);
    default: return {noText, ""};
    }
}

std::string purchaseText(const TblEconomyNews &row)
{
    if (!isWeapon(row.EconomyUnitType))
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
    if (row.EconomyType == economyNews::purchase)
        return purchaseText(row);
    const std::string line = textOf(lineOf(row.EconomyType, row.EconomyUnitType).text);
    const bool isProtection =
        row.EconomyType == economyNews::investment && row.EconomyUnitType >= investment::blackout && !line.empty();
    return isProtection ? textOf(Text::paid_for_protection) + " " + line : line;
}

std::string News::economyNewsTypeImageSprite(int newsType, int newsExtraType)
{
    const std::string_view picture = lineOf(newsType, newsExtraType).picture;
    return drawable(picture.empty() ? "icon_economy" : picture);
}

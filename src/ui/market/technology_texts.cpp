#include "ui/market/technology_texts.h"

#include "rules/borders.h"
#include "rules/industry.h"
#include "rules/population.h"
#include "rules/weapons.h"
#include "state/functions.h"

#include <cstdio>

namespace {

std::string figure(const Texts &texts, Text name, i64 number) { return texts[name] + ": " + getFormatedAmount(number); }

std::string landings(const Texts &texts, const Country &country)
{
    const LandForces landing = roomOfShips(country);
    return texts[Text::forces_landed_each_month] + " " + figure(texts, Text::troops, landing.Troops) + ", " +
           figure(texts, Text::apcs, landing.APCs) + ", " + figure(texts, Text::artillery, landing.Artillery) + ", " +
           figure(texts, Text::tanks, landing.Tanks);
}

/// What the country's level means in its own figures.
std::string present(const Texts &texts, const Country &country, const TechnologyItem &item)
{
    const int level = country.*item.level;
    if (item.level == &Country::TechAgriculture)
        return figure(texts, Text::new_civilians_next_month, monthlyGrowth(country));
    if (item.level == &Country::TechWelfare)
        return country.Rebels < 1 ? "(" + figure(texts, Text::rebels, 0) + ")" : "";
    if (level < 1)
        return "";
    if (item.level == &Country::TechMilitaryIndustry)
        return monthlyOutputText(texts, country);
    if (item.level == &Country::TechSeaInvasionOption)
        return landings(texts, country);
    if (item.level == &Country::TechBallistic || item.level == &Country::TechAntiBallistic)
        return texts[Text::monthly_output_is] + " " + std::to_string(level);
    if (item.level == &Country::TechArmyUpkeep)
        return figure(texts, Text::maximum_troops, i64{level} * troopsPerLevel) + ", " +
               figure(texts, Text::reserves, i64{level} * troopsPerLevel * reservesPerTroop);
    return "";
}

std::string protectionLeft(const Texts &texts, int months)
{
    return texts[Text::months_of_protection_left] + " " + std::to_string(months);
}

std::string protection(const Texts &texts, const Country &country, const TechnologyItem &item)
{
    const bool hidesLand = item.level == &Country::TechBlackout;
    std::string detail = texts[item.description];
    if (hidesLand)
        detail += " " + texts[Text::also_protects_against] + " " + texts[Text::hurricane_strike] + ".";
    if (const int months = country.*item.level; months >= 1)
        return detail + " " + protectionLeft(texts, months);
    return detail + " " + texts[hidesLand ? Text::price_by_land : Text::price_by_population] + " " +
           texts[Text::lasts_3_months];
}

Text description(const Country &country, const TechnologyItem &item)
{
    if (item.level == &Country::TechRobots && !canBuildRobots(country))
        return Text::needs_robotics_level_25;
    if (item.level == &Country::TechRobotics && country.TechRobotics >= item.highest)
        return Text::robots_can_be_built;
    if (item.level == &Country::TechSpace && country.TechSpace >= item.highest)
        return Text::spies_can_use_satellites;
    return item.description;
}

} // namespace

std::string monthlyOutputText(const Texts &texts, const Country &country)
{
    const i64 recruits = monthlyRecruits(country);
    std::string list = texts[Text::monthly_output] + " - " + figure(texts, Text::troops, recruits);
    if (recruits == 0 && country.TechMilitaryIndustry >= 1)
        list += " (" + texts[Text::too_few_civilians] + ")";
    for (const auto [type, units] : monthlyOutput(country))
        list += ", " + figure(texts, unitType(type).name, units);
    return list;
}

std::string technologyDetail(const Texts &texts, const Country &country, const TechnologyItem &item)
{
    if (item.pricing == Pricing::Months)
        return protection(texts, country, item);
    const std::string now = present(texts, country, item);
    return texts[description(country, item)] + (now.empty() ? "" : " " + now);
}

Cell technologyLevel(const Texts &texts, const Country &country, const TechnologyItem &item)
{
    const int level = country.*item.level;
    if (item.pricing == Pricing::Months || item.level == &Country::TechInternationalRelations)
        return {};
    if (item.level == &Country::TechEnergy)
        return {.label = texts[Text::level], .value = "L" + std::to_string(level)};
    if (item.level != &Country::TechAgriculture)
        return {.label = texts[Text::level], .value = std::to_string(level) + " / " + std::to_string(item.highest)};
    char births[32];
    std::snprintf(births, sizeof births, "%.1f‰", 12 * monthlyBirths(country));
    return {.label = texts[Text::birth_rate], .value = births};
}

std::string technologyOwned(const Texts &texts, const Country &country, const TechnologyItem &item)
{
    if (item.pricing == Pricing::Months)
        return protectionLeft(texts, country.*item.level);
    const Cell level = technologyLevel(texts, country, item);
    return level.label + (level.label.empty() ? "" : " ") + level.value;
}

#include "platform/random.h"
#include "rules/technology_orders.h"
#include "state/map.h"
#include "state/rows.h"
#include "turn/month.h"

#include <algorithm>
#include <climits>

namespace {

constexpr int minimumRebelsToBuyWelfare = 25'000;
/// The level that an investment raises, by investment::.
constexpr int Country::*investments[] = {nullptr,
                                         &Country::TechEducation,
                                         &Country::TechScience,
                                         &Country::TechIndustry,
                                         &Country::TechArmyUpkeep,
                                         &Country::TechWelfare,
                                         &Country::TechBanks,
                                         &Country::TechMilitaryIndustry,
                                         &Country::TechAgriculture,
                                         &Country::TechInternationalRelations,
                                         &Country::TechBlackout,
                                         &Country::TechGasMasks,
                                         &Country::TechNuclearShelters,
                                         &Country::TechUzbekGuards,
                                         &Country::TechSafeBank};

/// What a draw from 1 to 1000 suggests, and what is bought instead when the first can't be.
struct InvestmentChoice {
    int upTo;
    int first, fallback;
};
using enum investment::Number;
constexpr InvestmentChoice investmentChoices[] = {
    {100, education, none},
    {200, science, education},
    {300, industry, militaryIndustry},
    {350, armyUpkeep, militaryIndustry},
    {400, welfare, militaryIndustry},
    {500, banks, outsidePower},
    {600, militaryIndustry, blackout},
    {650, agriculture, gasMasks},
    {700, blackout, gasMasks},
    {720, blackout, nuclearShelters},
    {790, gasMasks, nuclearShelters},
    {800, nuclearShelters, nuclearShelters},
    {860, nuclearShelters, bodyguards},
    {900, bodyguards, bodyguards},
    {930, bodyguards, bankVault},
    {1000, bankVault, bankVault},
};

bool isProtection(int which) { return which >= blackout; }

/// Of one more level. Unlike players, computer countries pay for welfare by its level, too.
i64 priceOf(const Country &country, const TechnologyCosts &costs, int Country::*level)
{
    const TechnologyItem &item = technologyIn(level);
    const bool growsDearer = item.growsDearer() || level == &Country::TechWelfare;
    return growsDearer ? i64{country.*level} * costs.*item.cost : costs.*item.cost;
}

bool isOpen(const Country &country, int which)
{
    if (which == outsidePower)
        return std::ranges::any_of(relationsWithPowers, [&](auto power) { return country.*power < 10; });
    if (which == welfare && country.Rebels <= minimumRebelsToBuyWelfare)
        return false;
    const TechnologyItem &item = technologyIn(investments[which]);
    return country.*item.level < std::max(item.highest, 1);
}

int chooseInvestment(const Country &country, const TechnologyCosts &costs, i64 pot)
{
    const auto draw = drawBetween(1, 1000);
    const InvestmentChoice &choice =
        *std::ranges::find_if(investmentChoices, [=](const auto &band) { return draw <= band.upTo; });
    const auto affordable = [&](int which) { return pot >= priceOf(country, costs, investments[which]); };
    if (isOpen(country, choice.first) && affordable(choice.first))
        return choice.first;
    // A protection that still runs is prolonged only as a second choice.
    const int second = choice.fallback;
    const bool open = second != none && (isProtection(second) || isOpen(country, second));
    return open && affordable(second) ? second : none;
}

/// The best relation with an outside power grows, if one stands out; else the first that can.
void improveRelationsWithPower(Country &country)
{
    const auto canGrow = [&](auto power) { return country.*power < 10; };
    const auto standsOut = [&](auto power) {
        return canGrow(power) && std::ranges::count_if(relationsWithPowers, [&](auto other) {
                                     return country.*other >= country.*power;
                                 }) == 1;
    };
    auto chosen = std::ranges::find_if(relationsWithPowers, standsOut);
    if (chosen == std::end(relationsWithPowers))
        chosen = std::ranges::find_if(relationsWithPowers, canGrow);
    ++(country.**chosen);
}

void applyInvestment(Country &country, int which)
{
    constexpr int monthsOfProtection = 3;
    if (which == outsidePower)
        return improveRelationsWithPower(country);
    country.*investments[which] += isProtection(which) ? monthsOfProtection : 1;
    if (which == welfare) {
        country.Civilians += country.Rebels;
        country.Rebels = 0;
    }
}

void invest(World &world, Country &X, const TechnologyCosts &costs, i64 &pot)
{
    const int chosen = chooseInvestment(X, costs, pot);
    if (chosen == none)
        return;
    const i64 price = priceOf(X, costs, investments[chosen]);
    applyInvestment(X, chosen);
    pot -= price;
    if (chosen != banks)
        world.addEconomyNews(X.PlayerID, economyNews::investment, chosen, static_cast<int>(price), 1, 0);
}

/// Military research by research::.
struct Research {
    int upTo; // of a draw from 1 to 1000
    int Country::*level;
    bool inNews;
    int Country::*force; // needs more than that many units
    int forceAbove;
};
// clang-format off
constexpr Research researches[] = {
    {},
    {50, &Country::TechTroops, false, nullptr, 0},
    {100, &Country::TechTanks, false, &Country::Tanks, 3000},
    {145, &Country::TechArtillery, false, &Country::Artillery, 2500},
    {190, &Country::TechAntiAir, false, &Country::AntiAir, 1000},
    {235, &Country::TechJets, false, &Country::Jets, 500},
    {280, &Country::TechHelicopters, false, &Country::Helicopters, 500},
    {325, &Country::TechShips, false, &Country::Ships, 100},
    {370, &Country::TechSubmarines, false, &Country::Submarines, 100},
    {420, &Country::TechBallistic, true, nullptr, 0},
    {470, &Country::TechAntiBallistic, true, nullptr, 0},
    {515, &Country::TechEspionage, false, nullptr, 0},
    {550, &Country::TechCounterEspionage, false, nullptr, 0},
    {600, &Country::TechNuclearWarHead, true, nullptr, 0},
    {630, &Country::TechBiologicalWarHead, true, nullptr, 0},
    {660, &Country::TechChemicalWarHead, true, nullptr, 0},
    {720, &Country::TechAPCs, false, &Country::APCs, 2000},
    {760, &Country::TechRobots, false, &Country::Robots, 500},
    {800, &Country::TechRobotics, true, nullptr, 0},
    {845, &Country::TechSpace, true, nullptr, 0},
    {870, &Country::TechEnergy, true, nullptr, 0},
    {950, &Country::TechSeaInvasionOption, true, nullptr, 0},
    {975, &Country::TechUAVs, false, &Country::UAVs, 100},
    {1000, &Country::TechAircraftCarriers, false, nullptr, 0},
};
// clang-format on

/// Tried in this order when the drawn research can't be bought, below that level.
struct ResearchFallback {
    int research, below = INT_MAX;
};
constexpr ResearchFallback researchFallbacks[] = {
    {research::troops, 10},
    {research::tanks, 10},
    {research::artillery, 10},
    {research::antiAir, 10},
    {research::jets, 10},
    {research::helicopters, 10},
    {research::ballisticMissiles},
    {research::antiBallisticMissiles},
    {research::APCs},
};

/// The first step of the researches that the news tell of needs its whole price at hand.
bool affordable(const Country &country, const TechnologyCosts &costs, const Research &item, i64 pot)
{
    const bool firstStep = item.inNews && country.*item.level == 0;
    return pot >= (firstStep ? costs.*technologyIn(item.level).cost : priceOf(country, costs, item.level));
}

bool isAllowed(const World &world, const Country &X, int number)
{
    if (isBanned(world, technologyIn(researches[number].level)))
        return false;
    if (number == research::robots)
        return canBuildRobots(X);
    if (number != research::seaInvasion)
        return true;
    const Cells<int> relations = relationsOf(world, X.PlayerID);
    return !Map::checkIfNoSea(relations, X.PlayerID) || Map::CountryOwned(relations, X.PlayerID) >= 2;
}

int chooseResearch(const World &world, const Country &X, const TechnologyCosts &costs, i64 pot)
{
    const auto open = [&](int number, int below = INT_MAX) {
        const Research &item = researches[number];
        const bool hasForce = !item.force || X.*item.force > item.forceAbove;
        return hasForce && X.*item.level < std::min(below, technologyIn(item.level).highest) &&
               isAllowed(world, X, number) && affordable(X, costs, item, pot);
    };
    int drawn = 1;
    for (const auto draw = drawBetween(1, 1000); draw > researches[drawn].upTo;)
        ++drawn;
    if (open(drawn))
        return drawn;
    for (const ResearchFallback &fallback : researchFallbacks)
        if (open(fallback.research, fallback.below))
            return fallback.research;
    return research::none;
}

void studyArms(World &world, Country &X, const TechnologyCosts &costs, i64 &pot)
{
    const int chosen = chooseResearch(world, X, costs, pot);
    if (chosen == research::none)
        return;
    const Research &item = researches[chosen];
    int &level = X.*item.level;
    if (technologyIn(item.level).growsDearer())
        level = std::max(level, 1);
    const i64 price = priceOf(X, costs, item.level);
    if (pot < price)
        return;
    ++level;
    pot -= price;
    if (item.inNews)
        world.addEconomyNews(X.PlayerID, economyNews::research, chosen, static_cast<int>(price), 1, 0);
}

} // namespace

void investAndResearch(World &world, int country, Pots &pots)
{
    Country X = countryOf(world, country);
    const TechnologyCosts costs = GetTechnologyCosts(X);
    invest(world, X, costs, pots.economy);
    pots.research += pots.economy;
    pots.economy = 0;
    studyArms(world, X, costs, pots.research);
    store(world, X);
}

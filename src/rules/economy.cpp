#include "rules/economy.h"

#include "rules/game_modes.h"
#include "rules/player.h"
#include "rules/population.h"
#include "state/constants.h"
#include "state/functions.h"
#include "state/rows.h"

#include <cmath>

/// Civilians beyond the country's expected population live in conquered land.
static i64 earnedByCivilians(const Country &country, int owned, double perConquered)
{
    const CountryStart &start = startOf(country);
    if (owned == 1)
        return static_cast<i64>(start.MoneyPerCiv * static_cast<double>(country.Civilians + country.Reserves));
    const i64 thousands = std::max<i64>(country.Civilians / 1000, 1);
    const auto grown = static_cast<i64>(monthlyBirths(country) * static_cast<double>(thousands) * country.TurnPass);
    const i64 expected = start.cells[cell::Civilians] + grown + country.Reserves;
    const i64 actual = country.Civilians + grown + country.Reserves;
    const i64 extra = actual > expected ? actual - expected : actual;
    return static_cast<i64>(start.MoneyPerCiv * static_cast<double>(expected) +
                            perConquered * static_cast<double>(extra) / 100 * (250 - owned));
}

double moneyPerConquered(const World &world)
{
    constexpr PerDifficulty<double> millions{{0.000075, 0.00005, 0.00004, 0.000025, 0.00001}};
    return millions[temperOfComputers(world)];
}

Income incomeOf(const Country &country, Map::Relations relations, double perConquered)
{
    const int owned = Map::CountryOwned(relations, country.PlayerID);
    return {earnedByCivilians(country, owned, perConquered), country.TechEducation, country.TechBanks};
}

int CalcExtraMoney(const Income &income)
{
    const i64 hundredth = std::max<i64>(income.CivilianMoney, 0) / 100;
    i64 taxes = income.CivilianMoney;
    if (income.Education >= 2)
        taxes += hundredth * income.Education;
    if (income.Banks == 1)
        taxes += 10 * hundredth;
    return saturated(taxes);
}

int CalcTradeProfits(const Income &income, int partner, int relation)
{
    // By level: what one hundredth of the poorer side's money is worth, with a country and with an outside power.
    constexpr float withCountry[] = {0, -3, -2, -1, 0, 0.5f, 1, 1.5f, 2, 2.5f, 3};
    constexpr float withPower[] = {0, -6, -4, -2, 0, 1, 2, 3, 4, 5, 7};
    if (relation < 1 || relation > 10)
        return 0;
    const float rate = (partner > countries && partner < 100 ? withPower : withCountry)[relation];
    const i64 partnerMoney = CountryData(partner).cells[cell::Money];
    const i64 poorer = std::min(partnerMoney / 100, income.CivilianMoney / 100);
    return static_cast<int>(std::nearbyint(static_cast<float>(poorer) * rate)); // a half goes to the even number
}

int TotalBudget(const Income &income, int country, Map::Relations relations)
{
    i64 budget = CalcExtraMoney(income);
    for (int partner = 1; partner <= countries; ++partner)
        if (partner != country)
            budget += CalcTradeProfits(income, partner, Map::toward(relations, partner));
    return saturated(std::max<i64>(budget, 0));
}

void refillTreasury(World &world)
{
    if (world.custom[setting::unlimitedMoney] <= 0)
        return;
    change(world, ownCountry(world).PlayerID, [](Country &country) { country.Money = fullTreasury; });
}

static i64 rewards(const TblWorldMissions &missions)
{
    return (missions.missionStatus[worldMission::tradeRoads] == 1 ? 2000 : 0) +
           (missions.missionStatus[worldMission::oceanFloor] == 1 ? 10'000 : 0);
}

MonthlyBudget monthlyBudget(const World &world, const Country &country)
{
    const Cells<int> relations = relationsOf(world, country.PlayerID);
    const Income income = incomeOf(country, relations, moneyPerConquered(world));
    const int loss = country.Mode == mode::armsTrade && Map::CountriesAtWar(relations) >= 1 ? lossAtWar : 0;
    const auto left = [loss](i64 money) { return money - money * loss / 100; };
    const i64 won = rewards(missionsOf(world, country.PlayerID)), taxes = left(CalcExtraMoney(income)) + won,
              total = left(TotalBudget(income, country.PlayerID, relations)) + won;
    const int unlimited = world.custom[setting::unlimitedMoney];
    const bool rich = unlimited == 1 || (unlimited == 2 && verifyHumanPlayer(world, country.PlayerID));
    return {income, taxes, total - taxes, rich ? fullTreasury - country.Money : total};
}

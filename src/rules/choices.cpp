#include "rules/choices.h"

#include "platform/random.h"
#include "rules/technology.h"
#include "rules/weapons.h"
#include "state/names.h"
#include "state/weapon.h"

using Map::toward;

namespace {

template <class Test> int lowest(Test test)
{
    for (int country = 1; country <= countries; ++country)
        if (test(country))
            return country;
    return 0;
}

template <class Test> int highest(Test test)
{
    for (int country = countries; country >= 1; --country)
        if (test(country))
            return country;
    return 0;
}

/// One draw of 900 gives each country five chances; most draws name none.
template <class Test> int rolled(Test test)
{
    const auto country = static_cast<int>((drawBetween(1, 900) + 4) / 5);
    return country <= countries && test(country) ? country : 0;
}

auto liesBetween(Map::Relations relations, int except, int greaterFrom, int lowerFrom)
{
    return [=](int country) {
        const int relation = toward(relations, country);
        return country != except && greaterFrom < relation && relation < lowerFrom;
    };
}

} // namespace

int selectRandomTargetCountryX(Map::Relations relations, int country, int greaterFrom, int lowerFrom)
{
    const auto qualifies = liesBetween(relations, country, greaterFrom, lowerFrom);
    const int choice = rolled(qualifies);
    return choice > 0 ? choice : highest(qualifies);
}

int selectRandomTargetCountry(const Database &db, Map::Relations relations, int country, int greaterFrom, int lowerFrom)
{
    const int choice = selectRandomTargetCountryX(relations, country, greaterFrom, lowerFrom);
    // The last country is everybody's second choice: it must be in the news already.
    return choice == countries && db.checkPlayerRelationsNews(countries) <= 4 ? 0 : choice;
}

int selectRandomTargetCountryGiveIndependence(Map::Relations relations, int country)
{
    return rolled(
        [&](int other) { return other != country && toward(relations, other) == Map::ConquerCountry(country); });
}

int CountriesAtWarWithNoBorderSeaInvade(Map::Relations relations, const PerCountry<int> &borders, int country)
{
    const auto qualifies = [&](int other) {
        return other != country && toward(relations, other) == level::war && borders[other] == 0;
    };
    int choice = rolled(qualifies);
    if (choice == 0)
        choice = lowest(qualifies);
    return Map::checkIfNoSea(relations, choice) ? 0 : choice;
}

int selectTargetCountryByRelations(Map::Relations relations, int greaterFrom, int lowerFrom)
{
    return lowest(liesBetween(relations, 0, greaterFrom, lowerFrom));
}

int selectTargetCountryJoinWarXY(Map::Relations relationsX, Map::Relations relationsY, int countryX, int countryY)
{
    return highest([&](int country) {
        return country != countryX && country != countryY && toward(relationsX, country) == level::war &&
               toward(relationsY, country) < level::cold;
    });
}

// Arms suppliers

namespace {

using namespace country;
using namespace outside;

struct Supplier {
    int country;
    int lastRoll; // of 1000; its range begins after the one before
};
// clang-format off
constexpr Supplier suppliers[] = {
    {unitedStates, 200}, {france, 350}, {germany, 420}, {unitedKingdom, 500}, {italy, 580}, {russia, 650},
    {china, 700}, {india, 750}, {indonesia, 775}, {iran, 800}, {israel, 825}, {japan, 850}, {pakistan, 875},
    {southKorea, 900}, {taiwan, 925}, {turkey, 950}, {saudiArabia, 975}, {malaysia, 990}, {myanmar, 993},
    {vietnam, 996}, {philippines, 1000},
};
// clang-format on

/// What they make; but carriers nobody sells to computer countries, and drones only the United States. The Philippines
/// pass on tanks and jets, too.
bool sells(int supplier, int type)
{
    if (type == weapon::AircraftCarriers || (type == weapon::UAVs && supplier != unitedStates))
        return false;
    const bool passesOn = supplier == philippines && (type == weapon::Tanks || type == weapon::Jets);
    return passesOn || countryProduceUnits(supplier, type);
}

bool producesItself(const Country &buyer, int type)
{
    switch (type) {
    case weapon::APCs: return buyer.TechAPCs > 3;
    case weapon::Tanks: return buyer.TechTanks > 3;
    case weapon::Robots: return buyer.TechRobots > 0 && canBuildRobots(buyer);
    case weapon::Artillery: return buyer.TechArtillery > 3;
    case weapon::AntiAir: return buyer.TechAntiAir > 3;
    case weapon::Helicopters: return buyer.TechHelicopters > 2;
    case weapon::Jets: return buyer.TechJets > 2;
    case weapon::Ships: return buyer.TechShips > 1;
    case weapon::Submarines: return buyer.TechSubmarines > 1;
    case weapon::AircraftCarriers: return buyer.TechEnergy > 0 && buyer.TechAircraftCarriers > 0;
    default: return false;
    }
}

/// The relation above which an outside power sells, and that above which a country does.
struct Thresholds {
    int power = 0, country = 0;
};

Thresholds thresholdsFor(const Country &buyer, int type)
{
    const auto known = [](int technology, Thresholds thresholds) {
        return technology >= 1 ? thresholds : Thresholds();
    };
    switch (type) {
    case weapon::APCs: return known(buyer.TechAPCs, {4, 6});
    case weapon::Tanks: return known(buyer.TechTanks, {4, 7});
    case weapon::Artillery: return known(buyer.TechArtillery, {5, 7});
    case weapon::AntiAir: return known(buyer.TechAntiAir, {6, 8});
    case weapon::Helicopters: return known(buyer.TechHelicopters, {7, 8});
    case weapon::Jets: return known(buyer.TechJets, {7, 8});
    case weapon::Ships: return known(buyer.TechShips, {8, 8});
    case weapon::Submarines: return known(buyer.TechSubmarines, {8, 8});
    case weapon::BallisticMissiles:
    case weapon::AntiBallisticMissiles: return {9, 9};
    default: return {};
    }
}

int lastResort(int type, bool philippinesSell)
{
    switch (type) {
    case weapon::APCs:
    case weapon::Tanks: return philippinesSell ? int(philippines) : blackMarket;
    case weapon::Artillery:
    case weapon::AntiAir:
    case weapon::Helicopters:
    case weapon::BallisticMissiles: return blackMarket;
    case weapon::Jets:
    case weapon::Ships: return philippinesSell ? int(philippines) : 0;
    default: return 0;
    }
}

} // namespace

int selectRandomWeaponSupplier(const Country &buyer, Map::Relations relations, int weaponType)
{
    if (producesItself(buyer, weaponType))
        return buyer.PlayerID;
    const Thresholds thresholds = thresholdsFor(buyer, weaponType);
    const auto isWilling = [&](int supplier) {
        if (supplier > countries)
            return buyer.*relationsWithPowers[supplier - outside::firstPower] > thresholds.power;
        const int relation = toward(relations, supplier);
        return relation > thresholds.country && relation <= level::itself;
    };
    const auto delivers = [&](int supplier) { return sells(supplier, weaponType) && isWilling(supplier); };

    const auto roll = drawBetween(1, 1000);
    const auto drawn =
        std::ranges::find_if(suppliers, [&](const Supplier &supplier) { return roll <= supplier.lastRoll; });
    if (delivers(drawn->country))
        return drawn->country;
    for (const Supplier &supplier : suppliers)
        if (supplier.country != philippines && delivers(supplier.country))
            return supplier.country;
    return lastResort(weaponType, isWilling(philippines));
}

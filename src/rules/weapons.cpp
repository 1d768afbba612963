#include "rules/weapons.h"

#include "platform/random.h"
#include "rules/game_modes.h"
#include "rules/technology.h"
#include "state/names.h"
#include "state/rows.h"

#include <cmath>

namespace {

using namespace country;
using namespace outside;
using namespace weapon;

constexpr unsigned types(auto... list) { return ((1u << list) | ... | 0u); }

struct Supplier {
    int id;
    int priceFactor;
    unsigned produces; // bits by weapon type
};
constexpr Supplier suppliers[] = {
    {china, 109,
     types(APCs, Tanks, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines, BallisticMissiles,
           AircraftCarriers)},
    {india, 108, types(APCs, Tanks, Artillery, AntiAir, Helicopters, Jets, Ships, Submarines)},
    {indonesia, 108, types(APCs, Tanks, Artillery, AntiAir, UAVs, Jets, Ships, Submarines)},
    {iran, 108, types(APCs, Tanks, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines)},
    {israel, 110, types(APCs, Tanks, Artillery, AntiAir, UAVs, AntiBallisticMissiles)},
    {japan, 110, types(APCs, Tanks, Artillery, AntiAir, Helicopters, Jets, Ships, Submarines)},
    {malaysia, 108, types(APCs, Tanks, Artillery, UAVs, Ships)},
    {myanmar, 108, types(Ships)},
    {northKorea, 101, types(APCs, Tanks, Artillery)},
    {pakistan, 108, types(APCs, Tanks, Artillery, AntiAir, UAVs, Jets, Ships)},
    {philippines, 108, types(APCs, Ships)},
    {russia, 111,
     types(APCs, Tanks, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines, BallisticMissiles,
           AircraftCarriers)},
    {saudiArabia, 110, types(APCs, UAVs)},
    {southKorea, 110, types(APCs, Tanks, Artillery, AntiAir, Jets, Ships)},
    {taiwan, 110, types(APCs, Tanks, Artillery)},
    {turkey, 101, types(APCs, Tanks, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines)},
    {vietnam, 101, types(Tanks, Artillery, UAVs)},
    {unitedStates, 113,
     types(APCs, Tanks, Robots, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines, BallisticMissiles,
           AntiBallisticMissiles, AircraftCarriers)},
    {france, 112, types(APCs, Tanks, Artillery, AntiAir, Helicopters, UAVs, Jets, Ships, Submarines, AircraftCarriers)},
    {germany, 112, types(APCs, Tanks, Artillery, AntiAir, Helicopters, Jets, Ships, Submarines, AircraftCarriers)},
    {unitedKingdom, 112,
     types(APCs, Tanks, Artillery, AntiAir, Helicopters, Jets, Ships, Submarines, AircraftCarriers)},
    {italy, 112, types(APCs, Tanks, Artillery, AntiAir, Helicopters, Jets, Ships, Submarines, AircraftCarriers)},
    {blackMarket, 300, 0},
    {blackMarketSupplier, 300, 0},
};
constexpr Supplier anyOther{0, 101, 0};

const Supplier &supplierData(int id)
{
    const auto found = std::ranges::find(suppliers, id, &Supplier::id);
    return found == std::end(suppliers) ? anyOther : *found;
}

// clang-format off
constexpr UnitType unitTypes[weapon::count] = {
    {noText, "", nullptr, nullptr, never, never, false, 0},
    {Text::mercenaries, "u_mercenaries", nullptr, nullptr, never, never, true, 10},
    {Text::apcs, "u_apcs", &Country::APCs, &Country::TechAPCs, 2, 6, true, 3},
    {Text::tanks, "u_tanks", &Country::Tanks, &Country::TechTanks, 5, 7, true, 8},
    {Text::robots, "u_robots", &Country::Robots, &Country::TechRobots, 0, 10, false, 12},
    {Text::artillery, "u_artillery", &Country::Artillery, &Country::TechArtillery, 3, 7, true, 5},
    {Text::anti_aircraft_units, "u_antiair", &Country::AntiAir, &Country::TechAntiAir, 10, 8, true, 18},
    {Text::helicopters, "u_helicopters", &Country::Helicopters, &Country::TechHelicopters, 15, 8, true, 35},
    {Text::drones, "u_uavs", &Country::UAVs, &Country::TechUAVs, 8, 8, false, 20},
    {Text::jets, "u_jets", &Country::Jets, &Country::TechJets, 15, 8, false, 135},
    {Text::warships, "u_ships", &Country::Ships, &Country::TechShips, 20, 8, false, 1000},
    {Text::submarines, "u_submarines", &Country::Submarines, &Country::TechSubmarines, 25, 8, false, 2000},
    {Text::ballistic_missiles, "u_ballistic", &Country::BallisticMissiles, &Country::TechBallistic, never, 9, true, 0},
    {Text::interceptor_missiles, "u_antiballistic", &Country::AntiBallisticMissiles, &Country::TechAntiBallistic, never, 9, false, 0},
    {Text::aircraft_carriers, "u_aircraftcarriers", &Country::AircraftCarriers, &Country::TechAircraftCarriers, 0, never, false, 0},
};
// clang-format on

} // namespace

const UnitType &unitType(int weaponType)
{
    return unitTypes[weaponType > 0 && weaponType < weapon::count ? weaponType : 0];
}

bool countryProduceUnits(int supplier, int weaponType)
{
    return weaponType >= 0 && weaponType < weapon::count && supplierData(supplier).produces >> weaponType & 1;
}

std::array<UnitPrice, weapon::count> GetSupplierCosts(int supplier, int industry, int money)
{
    // By weapon type, in hundredths of the supplier's price factor.
    constexpr float shares[weapon::count] = {2.5f, 0,     0.03f, 0.08f, 0.12f, 0.05f, 0.18f, 0.35f,
                                             0.2f, 1.35f, 10,    20,    0.5f,  0.75f, 35};
    const int factor = supplierData(supplier).priceFactor - industry;
    std::array<UnitPrice, weapon::count> offers{};
    for (std::size_t type = 0; type < offers.size(); ++type) {
        if (shares[type] == 0)
            continue;
        // Single precision and halves to the even number: the prices players know.
        const auto price = static_cast<int>(std::nearbyint(static_cast<float>(factor) * shares[type]));
        offers[type].price = std::max(price, 1);
        offers[type].canBuy = std::max(money, 0) / offers[type].price;
    }
    offers[weapon::Special].canBuy = std::min(offers[weapon::Special].canBuy, 1);
    return offers;
}

int mostFromSupplier(const World &world, const Country &buyer, int supplier, int weaponType, int affordable)
{
    int Country::*stock = unitType(weaponType).stock;
    if (buyer.Mode != mode::armsTrade || !stock || supplier > outside::lastPower)
        return affordable;
    if (supplier >= outside::firstPower)
        return std::min(affordable, buyer.*stock / 10);
    const i64 share = i64{countryOf(world, supplier).*stock} * allowSellFromSupplier(buyer.Difficulty) / 100;
    return std::min(affordable, static_cast<int>(share));
}

namespace {

/// A type is bought when the country can use it, has no more than enough, and either has too few or the draw says so.
struct Purchase {
    int type;
    int Country::*technology;
    int Country::*stock;
    int most, few;
    int from, to; // of 1000
};

// clang-format off
constexpr Purchase atPeace[] = {
    {weapon::APCs, &Country::TechAPCs, &Country::APCs, 30000, 2000, 1, 125},
    {weapon::Tanks, &Country::TechTanks, &Country::Tanks, 25000, 1000, 126, 250},
    {weapon::Robots, &Country::TechRobots, &Country::Robots, 10000, 500, 251, 300},
    {weapon::Artillery, &Country::TechArtillery, &Country::Artillery, 35000, 1500, 301, 475},
    {weapon::AntiAir, &Country::TechAntiAir, &Country::AntiAir, 15000, 500, 476, 600},
    {weapon::Helicopters, &Country::TechHelicopters, &Country::Helicopters, 3500, 48, 601, 650},
    {weapon::Jets, &Country::TechJets, &Country::Jets, 2500, 24, 651, 700},
    {weapon::Ships, &Country::TechShips, &Country::Ships, 250, 3, 701, 750},
    {weapon::Submarines, &Country::TechSubmarines, &Country::Submarines, 150, 1, 751, 800},
    {weapon::BallisticMissiles, nullptr, &Country::BallisticMissiles, 500, 100, 801, 850},
    {weapon::AntiBallisticMissiles, nullptr, &Country::AntiBallisticMissiles, 1000, 200, 851, 950},
    {weapon::AircraftCarriers, &Country::TechAircraftCarriers, nullptr, 0, 0, 951, 1000},
};
constexpr Purchase atWar[] = {
    {weapon::Tanks, nullptr, &Country::Tanks, 25000, 0, 1, 350},
    {weapon::Artillery, nullptr, &Country::Artillery, 35000, 0, 351, 550},
    {weapon::Helicopters, nullptr, &Country::Helicopters, 3500, 0, 551, 750},
    {weapon::AntiAir, nullptr, &Country::AntiAir, 15000, 0, 751, 850},
    {weapon::Jets, nullptr, &Country::Jets, 2500, 0, 851, 1000},
    // When there is enough of all that:
    {weapon::APCs, &Country::TechAPCs, nullptr, 0, 0, 1, 175},
    {weapon::Tanks, &Country::TechTanks, nullptr, 0, 0, 176, 350},
    {weapon::Artillery, &Country::TechArtillery, nullptr, 0, 0, 351, 500},
    {weapon::AntiAir, &Country::TechAntiAir, nullptr, 0, 0, 501, 625},
    {weapon::Helicopters, &Country::TechHelicopters, nullptr, 0, 0, 626, 750},
    {weapon::Jets, &Country::TechJets, nullptr, 0, 0, 751, 900},
    {weapon::Ships, &Country::TechShips, nullptr, 0, 0, 901, 1000},
    {weapon::APCs, &Country::TechAPCs, nullptr, 0, 0, 1, 333},
    {weapon::Tanks, &Country::TechTanks, nullptr, 0, 0, 334, 666},
    {weapon::Artillery, &Country::TechArtillery, nullptr, 0, 0, 667, 1000},
};
// clang-format on

bool canUse(const Country &buyer, const Purchase &purchase, bool noSeaAccess)
{
    if (purchase.technology && buyer.*purchase.technology < 1)
        return false;
    switch (purchase.type) {
    case weapon::Robots: return canBuildRobots(buyer);
    case weapon::Ships:
    case weapon::Submarines: return !noSeaAccess;
    case weapon::AircraftCarriers: return !noSeaAccess && buyer.TechEnergy >= 1;
    default: return true;
    }
}

} // namespace

int selectWeaponTypeToBuy(const Country &buyer, int countriesAtWar, bool noSeaAccess)
{
    const auto draw = drawBetween(1, 1000);
    const auto buys = [&](const Purchase &purchase) {
        const bool drawn = draw >= purchase.from && draw <= purchase.to;
        if (!canUse(buyer, purchase, noSeaAccess))
            return false;
        if (!purchase.stock)
            return drawn;
        const int stock = buyer.*purchase.stock;
        return stock < purchase.most && (stock < purchase.few || drawn);
    };
    const std::span<const Purchase> list =
        countriesAtWar < 1 ? std::span<const Purchase>(atPeace) : std::span<const Purchase>(atWar);
    const auto found = std::ranges::find_if(list, buys);
    return found == list.end() ? 0 : found->type;
}

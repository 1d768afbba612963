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

struct Model {
    int supplier, type;
    Text name, secondName = noText;
};
// clang-format off
constexpr Model models[] = {
    {china, APCs, Text::GAMEDETX622}, {china, Tanks, Text::GAMEDETX139}, {china, Artillery, Text::GAMEDETX140},
    {china, AntiAir, Text::GAMEDETX141}, {china, Helicopters, Text::GAMEDETX142}, {china, UAVs, Text::GAMEDETX623},
    {china, Jets, Text::GAMEDETX143}, {china, Ships, Text::GAMEDETX144}, {china, Submarines, Text::GAMEDETX145},
    {china, BallisticMissiles, Text::GAMEDETX146}, {china, AircraftCarriers, Text::GAMEDETX147, Text::GAMEDETX148},
    {india, APCs, Text::GAMEDETX626}, {india, Tanks, Text::GAMEDETX625}, {india, Artillery, Text::GAMEDETX627},
    {india, AntiAir, Text::GAMEDETX628}, {india, Helicopters, Text::GAMEDETX629}, {india, Jets, Text::GAMEDETX128},
    {india, Ships, Text::GAMEDETX740}, {india, Submarines, Text::GAMEDETX129},
    {indonesia, APCs, Text::GAMEDETX735}, {indonesia, Tanks, Text::GAMEDETX911},
    {indonesia, Artillery, Text::new_weapons_w4}, {indonesia, AntiAir, Text::new_weapons_w27},
    {indonesia, UAVs, Text::new_weapons_w28}, {indonesia, Jets, Text::new_weapons_w15},
    {indonesia, Ships, Text::new_weapons_w5}, {indonesia, Submarines, Text::new_weapons_w3},
    {iran, APCs, Text::GAMEDETX630}, {iran, Tanks, Text::GAMEDETX631}, {iran, Artillery, Text::GAMEDETX632},
    {iran, AntiAir, Text::new_weapons_w6}, {iran, Helicopters, Text::new_weapons_w26},
    {iran, UAVs, Text::new_weapons_w16}, {iran, Jets, Text::new_weapons_w17}, {iran, Ships, Text::new_weapons_w18},
    {iran, Submarines, Text::new_weapons_w19},
    {israel, APCs, Text::GAMEDETX634}, {israel, Tanks, Text::GAMEDETX633}, {israel, Artillery, Text::GAMEDETX635},
    {israel, AntiAir, Text::GAMEDETX636}, {israel, UAVs, Text::GAMEDETX638},
    {israel, AntiBallisticMissiles, Text::GAMEDETX637},
    {japan, APCs, Text::GAMEDETX640}, {japan, Tanks, Text::GAMEDETX639}, {japan, Artillery, Text::GAMEDETX641},
    {japan, AntiAir, Text::new_weapons_w30}, {japan, Helicopters, Text::new_weapons_w21},
    {japan, Jets, Text::new_weapons_w20}, {japan, Ships, Text::GAMEDETX643}, {japan, Submarines, Text::GAMEDETX642},
    {malaysia, APCs, Text::GAMEDETX731}, {malaysia, Tanks, Text::GAMEDETX759}, {malaysia, Artillery, Text::GAMEDETX760},
    {malaysia, UAVs, Text::GAMEDETX762}, {malaysia, Ships, Text::GAMEDETX761},
    {myanmar, Ships, Text::new_weapons_a2},
    {northKorea, APCs, Text::new_weapons_w32}, {northKorea, Tanks, Text::new_weapons_w33},
    {northKorea, Artillery, Text::new_weapons_w34},
    {pakistan, APCs, Text::GAMEDETX646}, {pakistan, Tanks, Text::GAMEDETX647}, {pakistan, Artillery, Text::GAMEDETX648},
    {pakistan, AntiAir, Text::GAMEDETX645}, {pakistan, UAVs, Text::GAMEDETX644}, {pakistan, Jets, Text::GAMEDETX736},
    {pakistan, Ships, Text::GAMEDETX737},
    {philippines, APCs, Text::GAMEDETX930}, {philippines, Ships, Text::GAMEDETX931},
    {russia, APCs, Text::GAMEDETX624}, {russia, Tanks, Text::GAMEDETX129}, {russia, Artillery, Text::GAMEDETX130},
    {russia, AntiAir, Text::GAMEDETX131}, {russia, Helicopters, Text::GAMEDETX132},
    {russia, UAVs, Text::new_weapons_w24}, {russia, Jets, Text::GAMEDETX133}, {russia, Ships, Text::GAMEDETX134},
    {russia, Submarines, Text::GAMEDETX135}, {russia, BallisticMissiles, Text::GAMEDETX136},
    {russia, AircraftCarriers, Text::GAMEDETX137, Text::GAMEDETX138},
    {saudiArabia, APCs, Text::GAMEDETX665}, {saudiArabia, UAVs, Text::GAMEDETX666},
    {southKorea, APCs, Text::GAMEDETX650}, {southKorea, Tanks, Text::GAMEDETX649},
    {southKorea, Artillery, Text::GAMEDETX651}, {southKorea, AntiAir, Text::new_weapons_w31},
    {southKorea, Jets, Text::new_weapons_w15}, {southKorea, Ships, Text::new_weapons_w22},
    {taiwan, APCs, Text::GAMEDETX654}, {taiwan, Tanks, Text::GAMEDETX653}, {taiwan, Artillery, Text::GAMEDETX652},
    {turkey, APCs, Text::GAMEDETX656}, {turkey, Tanks, Text::GAMEDETX655}, {turkey, Artillery, Text::GAMEDETX657},
    {turkey, AntiAir, Text::GAMEDETX874}, {turkey, Helicopters, Text::GAMEDETX875}, {turkey, UAVs, Text::GAMEDETX658},
    {turkey, Jets, Text::new_weapons_w14}, {turkey, Ships, Text::GAMEDETX876},
    {turkey, Submarines, Text::new_weapons_w23},
    {vietnam, Tanks, Text::new_weapons_w9}, {vietnam, Artillery, Text::new_weapons_w8},
    {vietnam, UAVs, Text::new_weapons_w7},
    {unitedStates, APCs, Text::GAMEDETX595}, {unitedStates, Tanks, Text::GAMEDETX108},
    {unitedStates, Artillery, Text::GAMEDETX109}, {unitedStates, AntiAir, Text::GAMEDETX110},
    {unitedStates, Helicopters, Text::GAMEDETX112}, {unitedStates, UAVs, Text::GAMEDETX596},
    {unitedStates, Jets, Text::GAMEDETX113}, {unitedStates, Ships, Text::GAMEDETX114},
    {unitedStates, Submarines, Text::GAMEDETX115}, {unitedStates, BallisticMissiles, Text::GAMEDETX116},
    {unitedStates, AntiBallisticMissiles, Text::GAMEDETX597},
    {unitedStates, AircraftCarriers, Text::GAMEDETX117, Text::GAMEDETX118},
    {france, APCs, Text::GAMEDETX598}, {france, Tanks, Text::GAMEDETX120}, {france, Artillery, Text::GAMEDETX121},
    {france, AntiAir, Text::GAMEDETX599}, {france, Helicopters, Text::GAMEDETX123}, {france, UAVs, Text::GAMEDETX600},
    {france, Jets, Text::GAMEDETX124}, {france, Ships, Text::GAMEDETX601}, {france, Submarines, Text::GAMEDETX602},
    {france, AircraftCarriers, Text::GAMEDETX127, Text::GAMEDETX128},
    {germany, APCs, Text::GAMEDETX604}, {germany, Tanks, Text::GAMEDETX603}, {germany, Artillery, Text::GAMEDETX605},
    {germany, AntiAir, Text::new_weapons_w29}, {germany, Helicopters, Text::GAMEDETX608},
    {germany, Jets, Text::GAMEDETX607}, {germany, Ships, Text::GAMEDETX609}, {germany, Submarines, Text::GAMEDETX126},
    {germany, AircraftCarriers, Text::GAMEDETX127, Text::GAMEDETX128},
    {unitedKingdom, APCs, Text::GAMEDETX611}, {unitedKingdom, Tanks, Text::GAMEDETX610},
    {unitedKingdom, Artillery, Text::GAMEDETX612}, {unitedKingdom, AntiAir, Text::GAMEDETX122},
    {unitedKingdom, Helicopters, Text::GAMEDETX613}, {unitedKingdom, Jets, Text::GAMEDETX607},
    {unitedKingdom, Ships, Text::GAMEDETX615}, {unitedKingdom, Submarines, Text::GAMEDETX614},
    {unitedKingdom, AircraftCarriers, Text::GAMEDETX127, Text::GAMEDETX128},
    {italy, APCs, Text::GAMEDETX617}, {italy, Tanks, Text::GAMEDETX616}, {italy, Artillery, Text::GAMEDETX618},
    {italy, AntiAir, Text::GAMEDETX619}, {italy, Helicopters, Text::GAMEDETX620}, {italy, Jets, Text::GAMEDETX607},
    {italy, Ships, Text::GAMEDETX125}, {italy, Submarines, Text::GAMEDETX621},
    {italy, AircraftCarriers, Text::GAMEDETX127, Text::GAMEDETX128},
    {blackMarketSupplier, Mercenaries, Text::GAMEDETX593},
};
// clang-format on
constexpr Text usualNames[] = {noText,
                               noText,
                               Text::GAMEDETX576,
                               Text::GAMEDETX659,
                               Text::GAMEDETX578,
                               Text::GAMEDETX57,
                               Text::GAMEDETX660,
                               Text::GAMEDETX661,
                               Text::GAMEDETX580,
                               Text::GAMEDETX662,
                               Text::GAMEDETX663,
                               Text::GAMEDETX664,
                               Text::GAMEDETX62,
                               Text::GAMEDETX63,
                               Text::GAMEDETX582};

// clang-format off
constexpr UnitType unitTypes[weapon::count] = {
    {noText, "", nullptr, nullptr, never, never, false, 0},
    {Text::GAMEDETX593, "u_mercenaries", nullptr, nullptr, never, never, true, 10},
    {Text::GAMEDETX576, "u_apcs", &Country::APCs, &Country::TechAPCs, 2, 6, true, 3},
    {Text::GAMEDETX55, "u_tanks", &Country::Tanks, &Country::TechTanks, 5, 7, true, 8},
    {Text::GAMEDETX578, "u_robots", &Country::Robots, &Country::TechRobots, 0, 10, false, 12},
    {Text::GAMEDETX57, "u_artillery", &Country::Artillery, &Country::TechArtillery, 3, 7, true, 5},
    {Text::GAMEDETX56, "u_antiair", &Country::AntiAir, &Country::TechAntiAir, 10, 8, true, 18},
    {Text::GAMEDETX59, "u_helicopters", &Country::Helicopters, &Country::TechHelicopters, 15, 8, true, 35},
    {Text::GAMEDETX580, "u_uavs", &Country::UAVs, &Country::TechUAVs, 8, 8, false, 20},
    {Text::GAMEDETX58, "u_jets", &Country::Jets, &Country::TechJets, 15, 8, false, 135},
    {Text::GAMEDETX60, "u_ships", &Country::Ships, &Country::TechShips, 20, 8, false, 1000},
    {Text::GAMEDETX61, "u_submarines", &Country::Submarines, &Country::TechSubmarines, 25, 8, false, 2000},
    {Text::GAMEDETX62, "u_ballistic", &Country::BallisticMissiles, &Country::TechBallistic, never, 9, true, 0},
    {Text::GAMEDETX63, "u_antiballistic", &Country::AntiBallisticMissiles, &Country::TechAntiBallistic, never, 9, false, 0},
    {Text::GAMEDETX582, "u_aircraftcarriers", &Country::AircraftCarriers, &Country::TechAircraftCarriers, 0, never, false, 0},
};
// clang-format on

} // namespace

const UnitType &unitType(int weaponType)
{
    return unitTypes[weaponType > 0 && weaponType < weapon::count ? weaponType : 0];
}

std::string SupplierText(int supplierRelations, bool isAtPeace, bool hasWeaponsToSell)
{
    const std::string nothing = textOf(Text::GAMEDETX105);
    if (!isAtPeace)
        return textOf(Text::GAMEDETX153) + ". " + nothing;
    if (!hasWeaponsToSell)
        return nothing;
    constexpr Text refusals[] = {Text::GAMEDETX89, Text::GAMEDETX90, Text::GAMEDETX91, Text::GAMEDETX92,
                                 Text::GAMEDETX92};
    constexpr Text offers[] = {Text::GAMEDETX94, Text::GAMEDETX95, Text::GAMEDETX96, Text::GAMEDETX97,
                               Text::GAMEDETX98};
    if (supplierRelations >= 1 && supplierRelations <= 5)
        return textOf(refusals[supplierRelations - 1]) + " " + nothing;
    if (supplierRelations >= 6 && supplierRelations <= 10)
        return textOf(offers[supplierRelations - 6]);
    return supplierRelations == 100 ? textOf(Text::GAMEDETX671) : "";
}

std::string SuperPowersUnitsText(int supplier, int weaponType)
{
    for (const Model &model : models)
        if (model.supplier == supplier && model.type == weaponType)
            return textOf(model.name) + (model.secondName == noText ? "" : " " + textOf(model.secondName));
    return weaponType >= weapon::APCs && weaponType < weapon::count ? textOf(usualNames[weaponType]) : "";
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

int mostFromSupplier(const Vantor_Handler &h, const Country &buyer, int supplier, int weaponType, int affordable)
{
    int Country::*stock = unitType(weaponType).stock;
    if (buyer.Mode != mode::armsTrade || !stock || supplier > outside::lastPower)
        return affordable;
    if (supplier >= outside::firstPower)
        return std::min(affordable, buyer.*stock / 10);
    const i64 share = i64{countryOf(h, supplier).*stock} * allowSellFromSupplier(buyer.Difficulty) / 100;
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

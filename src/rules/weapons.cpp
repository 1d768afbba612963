#include "rules/weapons.h"

#include "platform/random.h"
#include "rules/game_modes.h"
#include "state/rows.h"

#include <cmath>

namespace {

constexpr unsigned types(auto... list) { return ((1u << list) | ... | 0u); }

struct Supplier {
    int id;
    int priceFactor;
    unsigned produces; // bits by weapon type
};
constexpr Supplier suppliers[] = {
    {9, 109, types(2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 14)},
    {12, 108, types(2, 3, 5, 6, 7, 9, 10, 11)},
    {13, 108, types(2, 3, 5, 6, 8, 9, 10, 11)},
    {14, 108, types(2, 3, 5, 6, 7, 8, 9, 10, 11)},
    {16, 110, types(2, 3, 5, 6, 8, 13)},
    {18, 110, types(2, 3, 5, 6, 7, 9, 10, 11)},
    {24, 108, types(2, 3, 5, 8, 10)},
    {27, 108, types(10)},
    {29, 101, types(2, 3, 5)},
    {31, 108, types(2, 3, 5, 6, 8, 9, 10)},
    {33, 108, types(2, 10)},
    {35, 111, types(2, 3, 5, 6, 7, 8, 9, 10, 11, 12, 14)},
    {36, 110, types(2, 8)},
    {38, 110, types(2, 3, 5, 6, 9, 10)},
    {41, 110, types(2, 3, 5)},
    {45, 101, types(2, 3, 5, 6, 7, 8, 9, 10, 11)},
    {49, 101, types(3, 5, 8)},
    {51, 113, types(2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14)},
    {52, 112, types(2, 3, 5, 6, 7, 8, 9, 10, 11, 14)},
    {53, 112, types(2, 3, 5, 6, 7, 9, 10, 11, 14)},
    {54, 112, types(2, 3, 5, 6, 7, 9, 10, 11, 14)},
    {55, 112, types(2, 3, 5, 6, 7, 9, 10, 11, 14)},
    {100, 300, 0},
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
    {9, 2, Text::GAMEDETX622}, {9, 3, Text::GAMEDETX139}, {9, 5, Text::GAMEDETX140},
    {9, 6, Text::GAMEDETX141}, {9, 7, Text::GAMEDETX142}, {9, 8, Text::GAMEDETX623},
    {9, 9, Text::GAMEDETX143}, {9, 10, Text::GAMEDETX144}, {9, 11, Text::GAMEDETX145},
    {9, 12, Text::GAMEDETX146}, {9, 14, Text::GAMEDETX147, Text::GAMEDETX148},
    {12, 2, Text::GAMEDETX626}, {12, 3, Text::GAMEDETX625}, {12, 5, Text::GAMEDETX627},
    {12, 6, Text::GAMEDETX628}, {12, 7, Text::GAMEDETX629}, {12, 9, Text::GAMEDETX128},
    {12, 10, Text::GAMEDETX740}, {12, 11, Text::GAMEDETX129},
    {13, 2, Text::GAMEDETX735}, {13, 3, Text::GAMEDETX911}, {13, 5, Text::new_weapons_w4},
    {13, 6, Text::new_weapons_w27}, {13, 8, Text::new_weapons_w28}, {13, 9, Text::new_weapons_w15},
    {13, 10, Text::new_weapons_w5}, {13, 11, Text::new_weapons_w3},
    {14, 2, Text::GAMEDETX630}, {14, 3, Text::GAMEDETX631}, {14, 5, Text::GAMEDETX632},
    {14, 6, Text::new_weapons_w6}, {14, 7, Text::new_weapons_w26}, {14, 8, Text::new_weapons_w16},
    {14, 9, Text::new_weapons_w17}, {14, 10, Text::new_weapons_w18}, {14, 11, Text::new_weapons_w19},
    {16, 2, Text::GAMEDETX634}, {16, 3, Text::GAMEDETX633}, {16, 5, Text::GAMEDETX635},
    {16, 6, Text::GAMEDETX636}, {16, 8, Text::GAMEDETX638}, {16, 13, Text::GAMEDETX637},
    {18, 2, Text::GAMEDETX640}, {18, 3, Text::GAMEDETX639}, {18, 5, Text::GAMEDETX641},
    {18, 6, Text::new_weapons_w30}, {18, 7, Text::new_weapons_w21}, {18, 9, Text::new_weapons_w20},
    {18, 10, Text::GAMEDETX643}, {18, 11, Text::GAMEDETX642},
    {24, 2, Text::GAMEDETX731}, {24, 3, Text::GAMEDETX759}, {24, 5, Text::GAMEDETX760},
    {24, 8, Text::GAMEDETX762}, {24, 10, Text::GAMEDETX761},
    {27, 10, Text::new_weapons_a2},
    {29, 2, Text::new_weapons_w32}, {29, 3, Text::new_weapons_w33}, {29, 5, Text::new_weapons_w34},
    {31, 2, Text::GAMEDETX646}, {31, 3, Text::GAMEDETX647}, {31, 5, Text::GAMEDETX648},
    {31, 6, Text::GAMEDETX645}, {31, 8, Text::GAMEDETX644}, {31, 9, Text::GAMEDETX736},
    {31, 10, Text::GAMEDETX737},
    {33, 2, Text::GAMEDETX930}, {33, 10, Text::GAMEDETX931},
    {35, 2, Text::GAMEDETX624}, {35, 3, Text::GAMEDETX129}, {35, 5, Text::GAMEDETX130},
    {35, 6, Text::GAMEDETX131}, {35, 7, Text::GAMEDETX132}, {35, 8, Text::new_weapons_w24},
    {35, 9, Text::GAMEDETX133}, {35, 10, Text::GAMEDETX134}, {35, 11, Text::GAMEDETX135},
    {35, 12, Text::GAMEDETX136}, {35, 14, Text::GAMEDETX137, Text::GAMEDETX138},
    {36, 2, Text::GAMEDETX665}, {36, 8, Text::GAMEDETX666},
    {38, 2, Text::GAMEDETX650}, {38, 3, Text::GAMEDETX649}, {38, 5, Text::GAMEDETX651},
    {38, 6, Text::new_weapons_w31}, {38, 9, Text::new_weapons_w15}, {38, 10, Text::new_weapons_w22},
    {41, 2, Text::GAMEDETX654}, {41, 3, Text::GAMEDETX653}, {41, 5, Text::GAMEDETX652},
    {45, 2, Text::GAMEDETX656}, {45, 3, Text::GAMEDETX655}, {45, 5, Text::GAMEDETX657},
    {45, 6, Text::GAMEDETX874}, {45, 7, Text::GAMEDETX875}, {45, 8, Text::GAMEDETX658},
    {45, 9, Text::new_weapons_w14}, {45, 10, Text::GAMEDETX876}, {45, 11, Text::new_weapons_w23},
    {49, 3, Text::new_weapons_w9}, {49, 5, Text::new_weapons_w8}, {49, 8, Text::new_weapons_w7},
    {51, 2, Text::GAMEDETX595}, {51, 3, Text::GAMEDETX108}, {51, 5, Text::GAMEDETX109},
    {51, 6, Text::GAMEDETX110}, {51, 7, Text::GAMEDETX112}, {51, 8, Text::GAMEDETX596},
    {51, 9, Text::GAMEDETX113}, {51, 10, Text::GAMEDETX114}, {51, 11, Text::GAMEDETX115},
    {51, 12, Text::GAMEDETX116}, {51, 13, Text::GAMEDETX597}, {51, 14, Text::GAMEDETX117, Text::GAMEDETX118},
    {52, 2, Text::GAMEDETX598}, {52, 3, Text::GAMEDETX120}, {52, 5, Text::GAMEDETX121},
    {52, 6, Text::GAMEDETX599}, {52, 7, Text::GAMEDETX123}, {52, 8, Text::GAMEDETX600},
    {52, 9, Text::GAMEDETX124}, {52, 10, Text::GAMEDETX601}, {52, 11, Text::GAMEDETX602},
    {52, 14, Text::GAMEDETX127, Text::GAMEDETX128},
    {53, 2, Text::GAMEDETX604}, {53, 3, Text::GAMEDETX603}, {53, 5, Text::GAMEDETX605},
    {53, 6, Text::new_weapons_w29}, {53, 7, Text::GAMEDETX608}, {53, 9, Text::GAMEDETX607},
    {53, 10, Text::GAMEDETX609}, {53, 11, Text::GAMEDETX126}, {53, 14, Text::GAMEDETX127, Text::GAMEDETX128},
    {54, 2, Text::GAMEDETX611}, {54, 3, Text::GAMEDETX610}, {54, 5, Text::GAMEDETX612},
    {54, 6, Text::GAMEDETX122}, {54, 7, Text::GAMEDETX613}, {54, 9, Text::GAMEDETX607},
    {54, 10, Text::GAMEDETX615}, {54, 11, Text::GAMEDETX614}, {54, 14, Text::GAMEDETX127, Text::GAMEDETX128},
    {55, 2, Text::GAMEDETX617}, {55, 3, Text::GAMEDETX616}, {55, 5, Text::GAMEDETX618},
    {55, 6, Text::GAMEDETX619}, {55, 7, Text::GAMEDETX620}, {55, 9, Text::GAMEDETX607},
    {55, 10, Text::GAMEDETX125}, {55, 11, Text::GAMEDETX621}, {55, 14, Text::GAMEDETX127, Text::GAMEDETX128},
    {10001, 1, Text::GAMEDETX593},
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

std::string SupplierText(int supplierRelations, bool isWillingToSell, bool hasWeaponsToSell)
{
    const std::string nothing = textOf(Text::GAMEDETX105);
    if (!isWillingToSell)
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
    case weapon::Robots: return buyer.TechRobotics >= 25;
    case weapon::Ships:
    case weapon::Submarines: return !noSeaAccess;
    case weapon::AircraftCarriers: return !noSeaAccess && buyer.TechEnergy >= 1;
    default: return true;
    }
}

} // namespace

int selectWeaponTypeToBuy(const Country &buyer, int countriesAtWar, bool noSeaAccess)
{
    const auto draw = generateNum(1000, 1);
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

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
    {china, APCs, Text::zbl_08}, {china, Tanks, Text::type_99}, {china, Artillery, Text::plz_05},
    {china, AntiAir, Text::hq_9}, {china, Helicopters, Text::z_10}, {china, UAVs, Text::ch_4},
    {china, Jets, Text::j_10}, {china, Ships, Text::type_052d}, {china, Submarines, Text::type_039a},
    {china, BallisticMissiles, Text::df_21}, {china, AircraftCarriers, Text::type_002, Text::shandong},
    {india, APCs, Text::sarath}, {india, Tanks, Text::arjun}, {india, Artillery, Text::dhanush},
    {india, AntiAir, Text::akash}, {india, Helicopters, Text::rudra}, {india, Jets, Text::sea_harriers},
    {india, Ships, Text::kolkata_class}, {india, Submarines, Text::bars},
    {indonesia, APCs, Text::anoa}, {indonesia, Tanks, Text::harimau},
    {indonesia, Artillery, Text::r_han_122}, {indonesia, AntiAir, Text::komodo_mistral},
    {indonesia, UAVs, Text::wulung}, {indonesia, Jets, Text::kf_21},
    {indonesia, Ships, Text::martadinata_class}, {indonesia, Submarines, Text::nagapasa_class},
    {iran, APCs, Text::boragh}, {iran, Tanks, Text::zulfiqar}, {iran, Artillery, Text::raad_2},
    {iran, AntiAir, Text::bavar_373}, {iran, Helicopters, Text::shahed_285},
    {iran, UAVs, Text::shahed_129}, {iran, Jets, Text::saeqeh}, {iran, Ships, Text::moudge_class},
    {iran, Submarines, Text::fateh_class},
    {israel, APCs, Text::namer}, {israel, Tanks, Text::merkava_mk_4}, {israel, Artillery, Text::atmos_2000},
    {israel, AntiAir, Text::spyder}, {israel, UAVs, Text::heron},
    {israel, AntiBallisticMissiles, Text::arrow_3},
    {japan, APCs, Text::type_96}, {japan, Tanks, Text::type_10}, {japan, Artillery, Text::type_19},
    {japan, AntiAir, Text::type_03}, {japan, Helicopters, Text::oh_1},
    {japan, Jets, Text::f_2}, {japan, Ships, Text::mogami_class}, {japan, Submarines, Text::taigei_class},
    {malaysia, APCs, Text::gempita}, {malaysia, Tanks, Text::pendekar}, {malaysia, Artillery, Text::g5_mk_iii},
    {malaysia, UAVs, Text::aludra}, {malaysia, Ships, Text::kedah_class},
    {myanmar, Ships, Text::kyan_sittha_class},
    {northKorea, APCs, Text::m_2010}, {northKorea, Tanks, Text::pokpung_ho},
    {northKorea, Artillery, Text::koksan},
    {pakistan, APCs, Text::talha}, {pakistan, Tanks, Text::al_khalid}, {pakistan, Artillery, Text::fatah_1},
    {pakistan, AntiAir, Text::anza_mk_iii}, {pakistan, UAVs, Text::burraq}, {pakistan, Jets, Text::jf_17_thunder},
    {pakistan, Ships, Text::zulfiquar_class},
    {philippines, APCs, Text::simba}, {philippines, Ships, Text::acero_class},
    {russia, APCs, Text::btr_82a}, {russia, Tanks, Text::bars}, {russia, Artillery, Text::msta_s},
    {russia, AntiAir, Text::s_400}, {russia, Helicopters, Text::ka_52},
    {russia, UAVs, Text::orion}, {russia, Jets, Text::su_35}, {russia, Ships, Text::gorshkov_class},
    {russia, Submarines, Text::kilo_class}, {russia, BallisticMissiles, Text::iskander},
    {russia, AircraftCarriers, Text::admiral, Text::kuznetsov},
    {saudiArabia, APCs, Text::al_masmak}, {saudiArabia, UAVs, Text::saqr_1},
    {southKorea, APCs, Text::k21}, {southKorea, Tanks, Text::k2_black_panther},
    {southKorea, Artillery, Text::k9_thunder}, {southKorea, AntiAir, Text::cheongung},
    {southKorea, Jets, Text::kf_21}, {southKorea, Ships, Text::sejong_class},
    {taiwan, APCs, Text::cm_32}, {taiwan, Tanks, Text::cm_11}, {taiwan, Artillery, Text::rt_2000},
    {turkey, APCs, Text::acv_15}, {turkey, Tanks, Text::altay}, {turkey, Artillery, Text::firtina},
    {turkey, AntiAir, Text::hisar}, {turkey, Helicopters, Text::t129_atak}, {turkey, UAVs, Text::bayraktar_tb2},
    {turkey, Jets, Text::kaan}, {turkey, Ships, Text::ada_class},
    {turkey, Submarines, Text::reis_class},
    {vietnam, Tanks, Text::t_54m3}, {vietnam, Artillery, Text::pth_130},
    {vietnam, UAVs, Text::hs_6l},
    {unitedStates, APCs, Text::stryker}, {unitedStates, Tanks, Text::m1_abrams},
    {unitedStates, Artillery, Text::m109_paladin}, {unitedStates, AntiAir, Text::patriot},
    {unitedStates, Helicopters, Text::ah_64_apache}, {unitedStates, UAVs, Text::mq_9_reaper},
    {unitedStates, Jets, Text::f_35_lightning_ii}, {unitedStates, Ships, Text::arleigh_burke_class},
    {unitedStates, Submarines, Text::virginia_class}, {unitedStates, BallisticMissiles, Text::minuteman_iii},
    {unitedStates, AntiBallisticMissiles, Text::thaad},
    {unitedStates, AircraftCarriers, Text::gerald_r_ford, Text::ship_class},
    {france, APCs, Text::vbci}, {france, Tanks, Text::leclerc}, {france, Artillery, Text::caesar},
    {france, AntiAir, Text::samp_t}, {france, Helicopters, Text::tiger}, {france, UAVs, Text::patroller},
    {france, Jets, Text::rafale}, {france, Ships, Text::aquitaine_class}, {france, Submarines, Text::suffren_class},
    {france, AircraftCarriers, Text::carrier_with, Text::sea_harriers},
    {germany, APCs, Text::boxer}, {germany, Tanks, Text::leopard_2}, {germany, Artillery, Text::pzh_2000},
    {germany, AntiAir, Text::iris_t_slm}, {germany, Helicopters, Text::tiger_uht},
    {germany, Jets, Text::eurofighter_typhoon}, {germany, Ships, Text::sachsen_class}, {germany, Submarines, Text::type_212a},
    {germany, AircraftCarriers, Text::carrier_with, Text::sea_harriers},
    {unitedKingdom, APCs, Text::warrior}, {unitedKingdom, Tanks, Text::challenger_2},
    {unitedKingdom, Artillery, Text::as_90}, {unitedKingdom, AntiAir, Text::sky_sabre},
    {unitedKingdom, Helicopters, Text::wildcat}, {unitedKingdom, Jets, Text::eurofighter_typhoon},
    {unitedKingdom, Ships, Text::type_45}, {unitedKingdom, Submarines, Text::astute_class},
    {unitedKingdom, AircraftCarriers, Text::carrier_with, Text::sea_harriers},
    {italy, APCs, Text::freccia}, {italy, Tanks, Text::ariete}, {italy, Artillery, Text::firos_30},
    {italy, AntiAir, Text::sidam_25}, {italy, Helicopters, Text::a129_mangusta}, {italy, Jets, Text::eurofighter_typhoon},
    {italy, Ships, Text::bergamini_class}, {italy, Submarines, Text::todaro_class},
    {italy, AircraftCarriers, Text::carrier_with, Text::sea_harriers},
    {blackMarketSupplier, Mercenaries, Text::mercenaries},
};
// clang-format on
constexpr Text usualNames[] = {noText,
                               noText,
                               Text::apcs,
                               Text::tanks,
                               Text::robots,
                               Text::artillery,
                               Text::licence_built_anti_aircraft,
                               Text::licence_built_helicopters,
                               Text::drones,
                               Text::licence_built_jets,
                               Text::licence_built_warships,
                               Text::licence_built_submarines,
                               Text::ballistic_missiles,
                               Text::interceptor_missiles,
                               Text::aircraft_carriers};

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

std::string SupplierText(int supplierRelations, bool isAtPeace, bool hasWeaponsToSell)
{
    const std::string nothing = textOf(Text::no_weapons_for_sale);
    if (!isAtPeace)
        return textOf(Text::at_war) + ". " + nothing;
    if (!hasWeaponsToSell)
        return nothing;
    constexpr Text refusals[] = {Text::at_war_with_you, Text::only_a_cease_fire, Text::hostile_to_you,
                                 Text::too_little_trust, Text::too_little_trust};
    constexpr Text offers[] = {Text::sells_apcs, Text::sells_land_weapons, Text::sells_all_but_missiles_and_robots,
                               Text::sells_all_but_robots, Text::sells_all_weapons};
    if (supplierRelations >= 1 && supplierRelations <= 5)
        return textOf(refusals[supplierRelations - 1]) + " " + nothing;
    if (supplierRelations >= 6 && supplierRelations <= 10)
        return textOf(offers[supplierRelations - 6]);
    return supplierRelations == 100 ? textOf(Text::industry_builds_to_order) : "";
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

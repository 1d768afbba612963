#include "news/words.h"
#include "platform/texts.h"
#include "rules/weapons.h"

namespace {

using namespace country;
using namespace outside;
using namespace weapon;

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

} // namespace

std::string SuperPowersUnitsText(int supplier, int weaponType)
{
    for (const Model &model : models)
        if (model.supplier == supplier && model.type == weaponType)
            return textOf(model.name) + (model.secondName == noText ? "" : " " + textOf(model.secondName));
    return weaponType >= weapon::APCs && weaponType < weapon::count ? textOf(usualNames[weaponType]) : "";
}

#include "rules/generals.h"

#include "state/messages.h"
#include "state/rows.h"

using enum operation::Number;

constexpr Text troops = Text::troops, tanks = Text::tanks, antiAir = Text::anti_aircraft_units,
               artillery = Text::artillery, jets = Text::jets, helicopters = Text::helicopters, ships = Text::warships,
               submarines = Text::submarines, APCs = Text::apcs, robots = Text::robots, drones = Text::drones;

constexpr General generals[] = {
    {Text::general_idris_kamalov, helicopterAttack, ships, helicopters},
    {Text::general_agus_wibawara, artilleryBarrage, artillery, tanks},
    {Text::general_leyla_demirhan, raidTroops, tanks, antiAir},
    {Text::general_bashir_qorani, attackRebels, troops, artillery},
    {Text::admiral_ren_takamori, navalAttack, ships, APCs},
    {Text::general_anahit_vardeni, helicopterAttack, tanks, APCs},
    {Text::general_sok_chanrith, raidMissiles, antiAir, troops},
    {Text::general_farid_al_mansuri, artilleryBarrage, artillery, troops},
    {Text::general_dorji_tenphel, attackRebels, troops, robots},
    {Text::general_mira_joshipura, cyberAttack, APCs, artillery},
    {Text::general_batu_erdenekhan, harbourRaid, troops, robots},
    {Text::admiral_nadia_haddawi, blockade, ships, submarines},
    {Text::general_han_seolwoo, cyberAttack, antiAir, helicopters},
    {Text::general_viktor_sorenko, raidTroops, jets, antiAir},
    {Text::admiral_datu_salonga, navalAttack, submarines, ships},
    {Text::general_yael_shemtovi, raidIndustry, APCs, artillery},
    {Text::general_arjun_rathodar, raidMissiles, robots, jets},
    {Text::general_thida_myatnoe, harbourRaid, submarines, troops},
    {Text::general_giorgi_tamarel, raidWarheads, APCs, robots},
    {Text::general_lin_weishan, helicopterAttack, robots, troops},
    {Text::general_zarina_yuldashova, falseFlagRaid, troops, drones},
    {Text::general_omid_sarvestan, droneAttack, drones, artillery},
    {Text::general_nguyen_dai_phong, raidWarheads, jets, tanks},
    {Text::general_salim_tahirzada, falseFlagRaid, troops, robots},
};

std::span<const General, 24> allGenerals() { return generals; }

int bonusOf(int general, const Skill &skill)
{
    if (general < 1 || general > static_cast<int>(std::size(generals)))
        return 0;
    const General &leader = generals[general - 1];
    if (leader.operation == skill.operation)
        return 10;
    return leader.strongUnit == skill.unit || general == skill.alsoStrong ? 5 : leader.weakerUnit == skill.unit ? 3 : 0;
}

int whyNot(const World &world, const Appointment &order)
{
    return countryOf(world, order.country).GeneralsSelectTime > 0 ? message::actedAlready : message::none;
}

void carryOut(World &world, const Appointment &order)
{
    constexpr int monthsInOffice = 6;
    change(world, order.country, [&](Country &country) {
        country.Generals = order.general;
        country.GeneralsSelectTime = monthsInOffice;
    });
}

#include "rules/generals.h"

#include "state/messages.h"
#include "state/rows.h"

using enum operation::Number;

constexpr Text troops = Text::GAMEDETX54, tanks = Text::GAMEDETX55, antiAir = Text::GAMEDETX56,
               artillery = Text::GAMEDETX57, jets = Text::GAMEDETX58, helicopters = Text::GAMEDETX59,
               ships = Text::GAMEDETX60, submarines = Text::GAMEDETX61, APCs = Text::GAMEDETX576,
               robots = Text::GAMEDETX578, drones = Text::GAMEDETX580;

constexpr General generals[] = {
    {Text::GAMEUPDATE1159, helicopterAttack, ships, helicopters},
    {Text::GAMEUPDATE1160, artilleryBarrage, artillery, tanks},
    {Text::GAMEUPDATE1161, raidTroops, tanks, antiAir},
    {Text::GAMEUPDATE1162, attackRebels, troops, artillery},
    {Text::GAMEUPDATE1163, navalAttack, ships, APCs},
    {Text::GAMEUPDATE1164, helicopterAttack, tanks, APCs},
    {Text::GAMEUPDATE1165, raidMissiles, antiAir, troops},
    {Text::GAMEUPDATE1166, artilleryBarrage, artillery, troops},
    {Text::GAMEUPDATE1167, attackRebels, troops, robots},
    {Text::GAMEUPDATE1168, cyberAttack, APCs, artillery},
    {Text::GAMEUPDATE1169, harbourRaid, troops, robots},
    {Text::GAMEUPDATE1170, blockade, ships, submarines},
    {Text::GAMEUPDATE1171, cyberAttack, antiAir, helicopters},
    {Text::GAMEUPDATE1172, raidTroops, jets, antiAir},
    {Text::GAMEUPDATE1173, navalAttack, submarines, ships},
    {Text::GAMEUPDATE1174, raidIndustry, APCs, artillery},
    {Text::GAMEUPDATE1175, raidMissiles, robots, jets},
    {Text::GAMEUPDATE1176, harbourRaid, submarines, troops},
    {Text::GAMEUPDATE1177, raidWarheads, APCs, robots},
    {Text::GAMEUPDATE1178, helicopterAttack, robots, troops},
    {Text::GAMEUPDATE1179, falseFlagRaid, troops, drones},
    {Text::GAMEUPDATE1180, droneAttack, drones, artillery},
    {Text::GAMEUPDATE1181, raidWarheads, jets, tanks},
    {Text::GAMEUPDATE1182, falseFlagRaid, troops, robots},
};

std::span<const General, 24> allGenerals() { return generals; }

int whyNot(const Vantor_Handler &h, const Appointment &order)
{
    return countryOf(h, order.country).GeneralsSelectTime > 0 ? message::actedAlready : message::none;
}

void carryOut(Vantor_Handler &h, const Appointment &order)
{
    constexpr int monthsInOffice = 6;
    change(h, order.country, [&](Country &country) {
        country.Generals = order.general;
        country.GeneralsSelectTime = monthsInOffice;
    });
}

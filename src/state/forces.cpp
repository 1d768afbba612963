#include "state/forces.h"

template <auto member> static i64 count(const Country &country) { return country.*member; }

static constexpr Force forces[] = {
    {Text::troops, "u_troops", count<&Country::Troops>},
    {Text::GAMEDETX218, "menu_people", count<&Country::Reserves>},
    {Text::GAMEDETX576, "u_apcs", count<&Country::APCs>},
    {Text::GAMEDETX55, "u_tanks", count<&Country::Tanks>},
    {Text::GAMEDETX578, "u_robots", count<&Country::Robots>},
    {Text::artillery, "u_artillery", count<&Country::Artillery>},
    {Text::antiair, "u_antiair", count<&Country::AntiAir>},
    {Text::GAMEDETX580, "u_uavs", count<&Country::UAVs>},
    {Text::helicopter, "u_helicopters", count<&Country::Helicopters>},
    {Text::jets, "u_jets", count<&Country::Jets>},
    {Text::ships, "u_ships", count<&Country::Ships>},
    {Text::submarine, "u_submarines", count<&Country::Submarines>},
    {Text::GAMEDETX582, "u_aircraftcarriers", count<&Country::AircraftCarriers>},
    {Text::GAMEDETX62, "u_ballistic", count<&Country::BallisticMissiles>},
    {Text::GAMEDETX63, "u_antiballistic", count<&Country::AntiBallisticMissiles>},
};

std::span<const Force> allForces() { return forces; }
const Force &forceOf(int kind) { return forces[kind]; }

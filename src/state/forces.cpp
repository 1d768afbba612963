#include "state/forces.h"

template <auto member> static i64 count(const Country &country) { return country.*member; }

static constexpr Force forces[] = {
    {Text::troops, "u_troops", count<&Country::Troops>},
    {Text::reserves, "menu_people", count<&Country::Reserves>},
    {Text::apcs, "u_apcs", count<&Country::APCs>},
    {Text::tanks, "u_tanks", count<&Country::Tanks>},
    {Text::robots, "u_robots", count<&Country::Robots>},
    {Text::artillery, "u_artillery", count<&Country::Artillery>},
    {Text::anti_aircraft_units, "u_antiair", count<&Country::AntiAir>},
    {Text::drones, "u_uavs", count<&Country::UAVs>},
    {Text::helicopters, "u_helicopters", count<&Country::Helicopters>},
    {Text::jets, "u_jets", count<&Country::Jets>},
    {Text::warships, "u_ships", count<&Country::Ships>},
    {Text::submarines, "u_submarines", count<&Country::Submarines>},
    {Text::aircraft_carriers, "u_aircraftcarriers", count<&Country::AircraftCarriers>},
    {Text::ballistic_missiles, "u_ballistic", count<&Country::BallisticMissiles>},
    {Text::interceptor_missiles, "u_antiballistic", count<&Country::AntiBallisticMissiles>},
};

std::span<const Force> allForces() { return forces; }
const Force &forceOf(int kind) { return forces[kind]; }

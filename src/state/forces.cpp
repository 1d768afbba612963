#include "state/forces.h"

template <auto member> static i64 count(const Country &country) { return country.*member; }
template <auto member> static i64 lost(const Losses &losses) { return losses.*member; }
static i64 none(const Losses &) { return 0; } // reserves are called up before they fight

static constexpr Force forces[] = {
    {Text::troops, "u_troops", count<&Country::Troops>, lost<&Losses::Troops>},
    {Text::reserves, "menu_people", count<&Country::Reserves>, none},
    {Text::apcs, "u_apcs", count<&Country::APCs>, lost<&Losses::APCs>},
    {Text::tanks, "u_tanks", count<&Country::Tanks>, lost<&Losses::Tanks>},
    {Text::robots, "u_robots", count<&Country::Robots>, lost<&Losses::Robots>},
    {Text::artillery, "u_artillery", count<&Country::Artillery>, lost<&Losses::Artillery>},
    {Text::anti_aircraft_units, "u_antiair", count<&Country::AntiAir>, lost<&Losses::AntiAir>},
    {Text::drones, "u_uavs", count<&Country::UAVs>, lost<&Losses::UAVs>},
    {Text::helicopters, "u_helicopters", count<&Country::Helicopters>, lost<&Losses::Helicopters>},
    {Text::jets, "u_jets", count<&Country::Jets>, lost<&Losses::Jets>},
    {Text::warships, "u_ships", count<&Country::Ships>, lost<&Losses::Ships>},
    {Text::submarines, "u_submarines", count<&Country::Submarines>, lost<&Losses::Submarines>},
    {Text::aircraft_carriers, "u_aircraftcarriers", count<&Country::AircraftCarriers>, lost<&Losses::AircraftCarriers>},
    {Text::ballistic_missiles, "u_ballistic", count<&Country::BallisticMissiles>, lost<&Losses::BallisticMissiles>},
    {Text::interceptor_missiles, "u_antiballistic", count<&Country::AntiBallisticMissiles>,
     lost<&Losses::AntiBallisticMissiles>},
};

std::span<const Force> allForces() { return forces; }
const Force &forceOf(int kind) { return forces[kind]; }

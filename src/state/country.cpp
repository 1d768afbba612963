#include "state/country.h"

#include "state/constants.h"

#include <utility>

i64 powerOf(const Country &country)
{
    // Weapons are weighed in 32 bits and may wrap: stored games were played with these figures.
    using namespace Constants;
    const std::pair<int, int> forces[] = {
        {country.Reserves, ReservesValue},
        {country.APCs, APCsValue},
        {country.Tanks, TanksValue},
        {country.Robots, RobotsValue},
        {country.AntiAir, AntiAirValue},
        {country.Artillery, ArtilleryValue},
        {country.Jets, JetsValue},
        {country.Helicopters, HelicoptersValue},
        {country.Ships, ShipsValue},
        {country.Submarines, SubmarinesValue},
        {country.AircraftCarriers, AircraftCarriersValue},
        {country.BallisticMissiles, BallisticMissilesValue},
        {country.AntiBallisticMissiles, AntiBallisticMissilesValue},
    };
    i64 power = std::max<i64>(country.Troops, 0);
    for (const auto &[count, value] : forces)
        if (count > 0)
            power += static_cast<int>(static_cast<unsigned>(count) * static_cast<unsigned>(value));
    return power;
}

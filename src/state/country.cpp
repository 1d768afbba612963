#include "state/country.h"

#include <utility>

i64 powerOf(const Country &country)
{
    // Weapons are weighed in 32 bits and may wrap: stored games were played with these figures.
    const std::pair<int, int> forces[] = {
        {country.Reserves, 1},
        {country.APCs, 4},
        {country.Tanks, 10},
        {country.Robots, 20},
        {country.AntiAir, 15},
        {country.Artillery, 7},
        {country.Jets, 100},
        {country.Helicopters, 50},
        {country.Ships, 500},
        {country.Submarines, 500},
        {country.AircraftCarriers, 3000},
        {country.BallisticMissiles, 15},
        {country.AntiBallisticMissiles, 30},
    };
    i64 power = std::max<i64>(country.Troops, 0);
    for (const auto &[count, value] : forces)
        if (count > 0)
            power += static_cast<int>(static_cast<unsigned>(count) * static_cast<unsigned>(value));
    return power;
}

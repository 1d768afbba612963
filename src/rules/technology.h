#pragma once

#include "state/country.h"

/// What one step of each research or investment costs a country, in millions.
struct TechnologyCosts {
    int Education, Science, Industry, ArmyUpkeep, Welfare, Banks, MilitaryIndustry;
    int NuclearWarHead, BiologicalWarHead, ChemicalWarHead;
    int Troops, Tanks, AntiAir, Artillery, Jets, Helicopters, Ships, Submarines, Ballistic, AntiBallistic;
    int Espionage, CounterEspionage;
    int Agriculture, Energy, Robotics, Space, SeaInvasionOption;
    int APCs, Robots, UAVs, AircraftCarriers;
    int InternationalRelations;
    int Blackout, GasMasks, NuclearShelters, UzbekGuards, SafeBank;

    bool operator==(const TechnologyCosts &) const = default;
};

/// The levels at which robots can be built and satellites launched.
inline constexpr int levelForRobots = 25, levelForSatellites = 15;
/// ... and those at which the warheads of missiles are ready.
inline constexpr int chemicalReady = 25, biologicalReady = 35, nuclearReady = 50;
inline bool canBuildRobots(const Country &country) { return country.TechRobotics >= levelForRobots; }

/// Science makes nearly everything cheaper, a very large population some of it dearer.
TechnologyCosts GetTechnologyCosts(const Country &country);

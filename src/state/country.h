#pragma once

#include "state/cells.h"
#include "state/names.h"

/// The state of a country, cell by cell, in the order in which TblCountry::PlayerData stores them.
/// A new cell goes to the end of this list, and everything else follows.
// clang-format off
#define COUNTRY_CELLS(C)                                                                         \
    C(int, Money) /* the treasury, in millions */                                                \
    C(i64, Civilians)                                                                            \
    C(i64, Rebels)                                                                               \
    C(int, Reserves)                                                                             \
    C(int, TurnPass) /* months since January 1978, plus 1 */                                     \
    C(i64, Troops)                                                                               \
    C(int, APCs)                                                                                 \
    C(int, Tanks)                                                                                \
    C(int, Robots)                                                                               \
    C(int, AntiAir)                                                                              \
    C(int, Artillery)                                                                            \
    C(int, Jets)                                                                                 \
    C(int, Helicopters)                                                                          \
    C(int, UAVs)                                                                                 \
    C(int, Ships)                                                                                \
    C(int, Submarines)                                                                           \
    C(int, AircraftCarriers)                                                                     \
    C(int, BallisticMissiles)                                                                    \
    C(int, AntiBallisticMissiles)                                                                \
    C(int, TechEducation)                                                                        \
    C(int, TechAgriculture)                                                                      \
    C(int, TechEnergy)                                                                           \
    C(int, TechRobotics)                                                                         \
    C(int, TechSpace)                                                                            \
    C(int, TechScience)                                                                          \
    C(int, TechIndustry)                                                                         \
    C(int, TechArmyUpkeep)                                                                       \
    C(int, TechWelfare)                                                                          \
    C(int, TechBanks)                                                                            \
    C(int, TechMilitaryIndustry)                                                                 \
    C(int, TechSeaInvasionOption) /* 0 to 90 */                                                  \
    C(int, TechNuclearWarHead) /* progress; 50 is ready */                                       \
    C(int, TechBiologicalWarHead)                                                                \
    C(int, TechChemicalWarHead)                                                                  \
    C(int, TechTroops)                                                                           \
    C(int, TechAPCs)                                                                             \
    C(int, TechTanks)                                                                            \
    C(int, TechRobots)                                                                           \
    C(int, TechAntiAir)                                                                          \
    C(int, TechArtillery)                                                                        \
    C(int, TechJets)                                                                             \
    C(int, TechHelicopters)                                                                      \
    C(int, TechUAVs)                                                                             \
    C(int, TechShips)                                                                            \
    C(int, TechSubmarines)                                                                       \
    C(int, TechAircraftCarriers)                                                                 \
    C(int, TechBallistic)                                                                        \
    C(int, TechAntiBallistic)                                                                    \
    C(int, TechEspionage)                                                                        \
    C(int, TechCounterEspionage)                                                                 \
    C(int, RelationsWithUSA) /* levels 1 to 10 with the outside powers 51 to 55 */               \
    C(int, RelationsWithFrance)                                                                  \
    C(int, RelationsWithGermany)                                                                 \
    C(int, RelationsWithUnitedKingdom)                                                           \
    C(int, RelationsWithItaly)                                                                   \
    C(int, TechInternationalRelations) /* 1 once bought */                                       \
    C(int, TechFactories)                                                                        \
    C(int, TechSearch)                                                                           \
    C(int, TechBlackout) /* months left of five protections */                                   \
    C(int, TechGasMasks)                                                                         \
    C(int, TechNuclearShelters)                                                                  \
    C(int, TechUzbekGuards)                                                                      \
    C(int, TechSafeBank)                                                                         \
    C(int, Generals) /* the general in command, 0 none */                                        \
    C(int, GeneralsSelectTime) /* months until another may be chosen */
// clang-format on

/// The cells' positions in PlayerData: cell::Money is 0.
namespace cell {
enum Index {
#define CELL(type, name) name,
    COUNTRY_CELLS(CELL)
#undef CELL
        count
};
} // namespace cell

/// One country as the rules see it: a copy of its row with a name for every cell.
struct Country {
    int PlayerID = 0;
    int Difficulty = 0;
    int Land = 0;
    int Rank = 0;
    int Score = 0;
    int Mode = 0;
    int IsPlayer = 0;
#define CELL(type, name) type name = 0;
    COUNTRY_CELLS(CELL)
#undef CELL

    bool operator==(const Country &) const = default;
};

/// What the outside powers think of a country, in the order of their ids.
inline constexpr int Country::*relationsWithPowers[] = {
    &Country::RelationsWithUSA, &Country::RelationsWithFrance, &Country::RelationsWithGermany,
    &Country::RelationsWithUnitedKingdom, &Country::RelationsWithItaly};

/// The military power of a country: what the computer countries compare before a war.
i64 powerOf(const Country &country);

#pragma once

#include "state/country.h"
#include "state/weapon.h"

#include <vector>

/// Civilians who join the troops each month: a thousand for every level of the military industry, and none where
/// people are few.
i64 monthlyRecruits(const Country &country);

/// How many troops a country keeps under arms in peace, and how many reserves for each. Others go home.
i64 activeDuty(const Country &country);
inline constexpr int reservesPerTroop = 3, troopsPerLevel = 25'000; ///< of the army's upkeep

struct Output {
    weapon::Type type;
    int units;
};
/// What the military industry and the missile sites make each month; nothing of what they can't make yet.
std::vector<Output> monthlyOutput(const Country &country);

/// A month's recruits and output join the forces.
void produce(Country &country);

#include "rules/war.h"
#include "bench/bench.h"
#include "state/country_data.h"

#include <cstdio>

/// War operations of all kinds between well-armed countries.
void benchWar()
{
    constexpr int operations[] = {5,   6,   7,   9,   10,  103, 104, 105, 106, 108, 109,
                                  110, 111, 112, 113, 120, 121, 122, 123, 130, 140};
    constexpr int rounds = 5000;
    Country country;
    std::size_t at = 0;
#define CELL(type, name) country.name = static_cast<type>(CountryData(1).cells[at++]);
    COUNTRY_CELLS(CELL)
#undef CELL
    const double time = usualTime([&] {
        for (int round = 0; round < rounds; ++round)
            for (const int operation : operations)
                WarOP(country, country, {operation, false, country.BallisticMissiles, 1'000'000});
    });
    std::printf("war: %.1f million operations a second\n", rounds * std::size(operations) / time / 1000);
}

#include "rules/technology.h"

#include <gtest/gtest.h>

TEST(Technology, Prices)
{
    using Costs = TechnologyCosts;
    const struct {
        int science;
        i64 civilians, rebels;
        int welfare, land;
        int Costs::*item;
        int price;
    } cases[] = {
        {0, 0, 0, 1, 0, &Costs::Education, 1250},
        {0, 0, 0, 1, 0, &Costs::Banks, 10'000},
        {90, 0, 0, 1, 0, &Costs::Education, 170},
        {90, 0, 0, 1, 0, &Costs::Energy, 2500},
        {90, 0, 0, 1, 0, &Costs::Espionage, 120},
        {10, 999'999'999, 0, 1, 0, &Costs::Education, 1130},
        {10, 1'000'000'000, 0, 1, 0, &Costs::Education, 2380},
        {10, 1'000'000'000, 0, 1, 0, &Costs::Banks, 14'500},
        {0, 0, 19'999, 2, 0, &Costs::Welfare, 150},
        {0, 0, 20'000, 2, 0, &Costs::Welfare, 300},
        {0, 0, 1'000'000'000'000, 99, 0, &Costs::Welfare, 2'147'483'647},
        {10, 0, 0, 0, 652'230, &Costs::Blackout, 590},
        {10, 3'000'000, 0, 0, 0, &Costs::GasMasks, 220},
        {10, 99'999, 0, 0, 0, &Costs::SafeBank, 0},
    };
    for (const auto &c : cases) {
        Country country{.Land = c.land};
        country.TechScience = c.science, country.Civilians = c.civilians, country.Rebels = c.rebels,
        country.TechWelfare = c.welfare;
        EXPECT_EQ(GetTechnologyCosts(country).*c.item, c.price) << "case " << &c - cases;
    }
}

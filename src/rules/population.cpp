#include "rules/population.h"

#include "state/country_data.h"

#include <algorithm>

double monthlyBirths(const Country &country)
{
    return (startOf(country).BirthRate + country.TechAgriculture / 10.0) / 12;
}

/// After a century or two: taxes fill any treasury by then. Of more people, the number itself would overflow one day.
static constexpr i64 mostPeople = 1'000'000'000'000'000;

i64 monthlyGrowth(const Country &country)
{
    const auto growth = static_cast<i64>(monthlyBirths(country) * static_cast<double>(country.Civilians / 1000));
    return std::clamp<i64>(growth, 0, std::max<i64>(mostPeople - country.Civilians, 0));
}

#include "rules/population.h"

#include "state/country_data.h"

#include <algorithm>

double monthlyBirths(const Country &country)
{
    return (startOf(country).BirthRate + country.TechAgriculture / 10.0) / 12;
}

i64 monthlyGrowth(const Country &country)
{
    const auto growth = static_cast<i64>(monthlyBirths(country) * static_cast<double>(country.Civilians / 1000));
    return std::max<i64>(growth, 0);
}

#include "state/map.h"
#include "state/names.h"

// What relation rows tell of countries.

namespace {

using namespace country;

template <class Test> int countCountries(Test test)
{
    int count = 0;
    for (int country = 1; country <= countries; ++country)
        count += test(country);
    return count;
}

bool isAmong(std::initializer_list<int> list, int country) { return std::ranges::count(list, country) > 0; }

} // namespace

namespace Map {

int toward(Relations relations, int country)
{
    return static_cast<std::size_t>(country) < relations.size() ? relations[static_cast<std::size_t>(country)] : 0;
}

int CountryOwned(Relations relations, int country)
{
    return 1 + countCountries([&](int other) { return toward(relations, other) == ConquerCountry(country); });
}

int CountryLandMass(Relations relations, int country, int mode)
{
    int land = startIn(mode, country).Land;
    for (int other = 1; other <= countries; ++other)
        if (isCountry(country) && toward(relations, other) == ConquerCountry(country))
            land += startIn(mode, other).Land;
    return land;
}

int CountriesAtWar(Relations relations)
{
    return countCountries([&](int country) { return toward(relations, country) == level::war; });
}

int CountriesAllies(Relations relations)
{
    return countCountries([&](int country) { return toward(relations, country) == level::alliance; });
}

int CountriesCanSpy(Relations relations)
{
    return relations.empty() ? 0
                             : countCountries([&](int country) { return toward(relations, country) < level::neutral; });
}

int CountriesCanBomb(Relations relations)
{
    return countCountries([&](int country) {
        return toward(relations, country) == level::ceaseFire || toward(relations, country) == level::hostile;
    });
}

int CountriesAtWarWithBorder(Relations relations, const PerCountry<int> &borders)
{
    return countCountries(
        [&](int country) { return toward(relations, country) == level::war && borders[country] == 1; });
}

int CountriesWithBorder(const PerCountry<int> &borders)
{
    return countCountries([&](int country) { return borders[country] == 1; });
}

int CountriesAtWarWithSeaInvasion(Relations relations, const PerCountry<int> &invasions)
{
    return countCountries(
        [&](int country) { return toward(relations, country) == level::war && invasions[country] > 0; });
}

int PreventCounterSeaInvasion(const PerCountry<int> &invasionsX, const PerCountry<int> &invasionsY)
{
    return countCountries([&](int country) { return invasionsX[country] == 1 && invasionsY[country] == 1; });
}

int ForcesBackFromBorderCheck(const PerCountry<int> &troops)
{
    return countCountries([&](int country) { return troops[country] > 0; });
}

bool checkIfNoSea(Relations relations, int country)
{
    const auto isLandlocked = [](int id) {
        return isAmong(
            {afghanistan, armenia, bhutan, kazakhstan, kyrgyzstan, laos, mongolia, nepal, tajikistan, uzbekistan}, id);
    };
    const int coastsHeld = countCountries(
        [&](int other) { return toward(relations, other) == ConquerCountry(country) && !isLandlocked(other); });
    return isLandlocked(country) && toward(relations, country) <= level::itself && coastsHeld == 0;
}

bool checkIfIsland(int country)
{
    return isAmong({japan, maldives, philippines, singapore, sriLanka, taiwan, timorLeste}, country);
}

int checkIfCanDecreaseRelations(int relation, int decreaseBy)
{
    if (relation < level::tense || relation > level::peace)
        return 0;
    return relation == level::tense ? 1 : relation == level::cold ? (decreaseBy >= 2 ? 2 : 1) : decreaseBy;
}

} // namespace Map

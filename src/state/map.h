#pragma once

#include "state/country.h"
#include "state/country_data.h"

#include <string>
#include <vector>

class Database;

/// What the game knows of countries 1 to 50, the outside powers 51 to 55 (also 10001 to 10005) and the black market
/// (100), and what relation rows tell of them.
namespace Map {

// Texts in the current language; line breaks are real ones.
std::string CountryText(int country);
/// "China, India"
std::string CountryTexts(const std::vector<int> &countryIDs);
/// The country that an owner code in a relation row names.
std::string OwnerCountryText(int ownerCode);
std::string CapitalText(int country);
std::string messageText(int message);
std::string selectedAIAggressiveness(int aggressiveness);
std::string selectedAllianceType(int type);

// Pictures by name
inline constexpr int unknownCountry = 1000; ///< has a flag and a leader of its own
std::string CountryImageSprite(int country);
std::string CountryLeaderImageSprite(int country);

/// "#rrggbb" of a country or of its owner code; grey for any other.
std::string_view CountryBaseColor(int country);

// A country held by another carries that one's id + 1000 in every relation row.
constexpr int ConquerCountry(int country) { return country + 1000; }
constexpr int ReverseOwnership(int ownerCode) { return ownerCode - 1000; }

/// A relation row, stored or copied.
using Relations = std::span<const int>;
/// How it stands toward a country; 0 when there is no row.
int toward(Relations relations, int country);

/// The country and those it holds.
int CountryOwned(Relations relations, int country);
/// The land of both.
int CountryLandMass(Relations relations, int country, int mode);
int CountriesAtWar(Relations relations);
int CountriesAllies(Relations relations);
int CountriesCanSpy(Relations relations);
int CountriesCanBomb(Relations relations);
int CountriesAtWarWithBorder(Relations relations, const PerCountry<int> &borders);
int CountriesWithBorder(const PerCountry<int> &borders);
int CountriesAtWarWithSeaInvasion(Relations relations, const PerCountry<int> &invasions);
int PreventCounterSeaInvasion(const PerCountry<int> &invasionsX, const PerCountry<int> &invasionsY);
/// Borders with troops.
int ForcesBackFromBorderCheck(const PerCountry<int> &troops);

/// No fleet can reach the country: neither it nor any that it holds has a coast. False for one that is held itself.
bool checkIfNoSea(Relations relations, int country);
bool checkIfIsland(int country);
/// How many levels a relation may be lowered.
int checkIfCanDecreaseRelations(int relation, int decreaseBy);

} // namespace Map

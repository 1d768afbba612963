#include "news/news.h"

#include "platform/texts.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

/// The numbers of the GAMEUPDATE texts that tell of an outcome: its title, and what spy and victim read.
struct Sentences {
    int outcome, title, spy, victim;
};
// clang-format off
constexpr Sentences sentences[] = {
    {1, 2157, 2080, 2081}, {2, 2158, 2082, 2083}, {3, 2159, 2084, 2086}, {4, 2160, 2085, 2087},
    {5, 2161, 2088, 2090}, {6, 2162, 2089, 2091}, {7, 2163, 2092, 2094}, {8, 2164, 2093, 2095},
    {9, 2165, 2096, 2098}, {10, 2166, 2097, 2099}, {11, 2167, 2100, 2102}, {12, 2168, 2101, 2103},
    {13, 2169, 2104, 2106}, {14, 2170, 2105, 2107}, {15, 2171, 2108, 2110}, {16, 2172, 2109, 2111},
    {17, 2173, 2112, 2114}, {18, 2174, 2113, 2115}, {19, 2175, 2116, 2118}, {20, 2176, 2117, 2119},
    {21, 2177, 2120, 2122}, {22, 2178, 2121, 2123}, {23, 2179, 2124, 2126}, {24, 2180, 2125, 2127},
    {26, 2181, 2128, 2130}, {27, 2182, 2129, 2131}, {30, 2183, 2132, 2134}, {31, 2184, 2133, 2135},
    {32, 2185, 2136, 2138}, {33, 2186, 2137, 2139}, {34, 2187, 2140, 2142}, {35, 2188, 2141, 2143},
    {36, 2189, 2144, 2146}, {37, 2190, 2145, 2147}, {40, 2191, 2148, 2150}, {41, 2192, 2149, 2151},
    {50, 2161, 2088, 2090},
};
// clang-format on
constexpr int framedSomeone = 17;

/// Missions by the outcome of their success; the failure is the next number.
struct Mission {
    int success;
    Text name;
};
constexpr Mission missions[] = {
    {1, Text::spy_mission1}, {3, Text::spy_mission2},    {5, Text::spy_mission3},   {7, Text::spy_mission4},
    {9, Text::spy_mission5}, {11, Text::spy_mission6},   {13, Text::spy_mission7},  {15, Text::spy_mission8},
    {17, Text::GAMEDETX528}, {19, Text::spy_mission10},  {21, Text::spy_mission11}, {23, Text::launch_satellite},
    {26, Text::GAMEDETX194}, {32, Text::GAMEDETX881},    {34, Text::GAMEDETX889},   {36, Text::new_update11},
    {38, Text::new_update5}, {40, Text::GAMEUPDATE1029},
};

const Mission *missionOf(int outcome)
{
    const auto found = std::ranges::find_if(
        missions, [&](const Mission &mission) { return outcome == mission.success || outcome == mission.success + 1; });
    return found == std::end(missions) ? nullptr : found;
}

std::string sentence(int outcome, int Sentences::*reader)
{
    const auto found = std::ranges::find(sentences, outcome, &Sentences::outcome);
    return found == std::end(sentences) ? "" : textOf(TextFamily::GAMEUPDATE, (*found).*reader);
}

template <std::size_t N> std::string kindText(const Text (&kinds)[N], int kind)
{
    return kind >= 1 && kind <= static_cast<int>(N) ? textOf(kinds[kind - 1]) : "";
}
constexpr Text warheads[] = {Text::GAMEDETX226, Text::biological, Text::chemical};
constexpr Text technologies[] = {Text::GAMEDETX4,  Text::GAMEDETX6,  Text::GAMEDETX8,
                                 Text::GAMEDETX16, Text::GAMEDETX44, Text::GAMEDETX46};

std::string spyText(const News::SpyResult &result, int Sentences::*reader)
{
    if (result.outcome == framedSomeone && (result.target < 1 || result.amount < 1))
        return textOf(Text::GAMEDETX544);
    const std::string amount = getFormatedAmount(result.amount);
    return filled(sentence(result.outcome, reader), {{"countryName", Map::CountryText(result.target)},
                                                     {"countryNameA", Map::CountryText(result.target)},
                                                     {"countryNameB", Map::CountryText(saturated(result.amount))},
                                                     {"jetsLost", amount},
                                                     {"moneyLost", amount},
                                                     {"moneyStole", amount},
                                                     {"troopsLeft", amount},
                                                     {"missilesDestroyed", amount},
                                                     {"numberOfRebels", amount},
                                                     {"techLevelLost", amount},
                                                     {"technologyLevels", amount},
                                                     {"techType", kindText(warheads, result.kind)},
                                                     {"technologyType", kindText(technologies, result.kind)},
                                                     {"deadTroops", getFormatedAmount(result.troopsLost)},
                                                     {"lostAPCs", getFormatedAmount(result.APCsLost)},
                                                     {"lostTanks", getFormatedAmount(result.tanksLost)},
                                                     {"rebelsJoined", getFormatedAmount(result.rebelsJoined)},
                                                     {"leftRebels", getFormatedAmount(result.rebelsLeft)}});
}

} // namespace

bool News::spySucceeded(int outcome)
{
    constexpr int dronePhotos = 30, otherTechnologies = 50;
    const Mission *mission = missionOf(outcome);
    return mission ? outcome == mission->success : outcome == dronePhotos || outcome == otherTechnologies;
}

std::string News::CheckSpyNewsStatus(int outcome)
{
    return missionOf(outcome) ? textOf(spySucceeded(outcome) ? Text::new_window2 : Text::new_window3) : "";
}

std::string News::CheckSpyType(int outcome)
{
    const Mission *mission = missionOf(outcome);
    return mission ? textOf(mission->name) : "";
}

std::string News::GetSpyText1ByOP(const SpyResult &result) { return spyText(result, &Sentences::spy); }
std::string News::GetSpyText2ByOP(int outcome) { return sentence(outcome, &Sentences::title); }
std::string News::GetSpyText3ByOP(const SpyResult &result) { return spyText(result, &Sentences::victim); }

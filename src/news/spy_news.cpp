#include "news/news.h"

#include "platform/texts.h"
#include "rules/spy.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

using namespace spyResult;
using enum Text;

/// What tells of a result: its title, and what spy and victim read.
struct Sentences {
    int result;
    Text title, spy, victim;
    bool isLoss = false; // the victim is worse off
};
// clang-format off
constexpr Sentences sentences[] = {
    {forcesSeen, GAMEUPDATE2157, GAMEUPDATE2080, GAMEUPDATE2081},
    {forcesUnseen, GAMEUPDATE2158, GAMEUPDATE2082, GAMEUPDATE2083},
    {economySeen, GAMEUPDATE2159, GAMEUPDATE2084, GAMEUPDATE2086},
    {economyUnseen, GAMEUPDATE2160, GAMEUPDATE2085, GAMEUPDATE2087},
    {technologySeen, GAMEUPDATE2161, GAMEUPDATE2088, GAMEUPDATE2090},
    {technologyUnseen, GAMEUPDATE2162, GAMEUPDATE2089, GAMEUPDATE2091},
    {airBaseBombed, GAMEUPDATE2163, GAMEUPDATE2092, GAMEUPDATE2094, true},
    {airBaseIntact, GAMEUPDATE2164, GAMEUPDATE2093, GAMEUPDATE2095},
    {warheadsSabotaged, GAMEUPDATE2165, GAMEUPDATE2096, GAMEUPDATE2098, true},
    {warheadsIntact, GAMEUPDATE2166, GAMEUPDATE2097, GAMEUPDATE2099},
    {economyWrecked, GAMEUPDATE2167, GAMEUPDATE2100, GAMEUPDATE2102, true},
    {economyIntact, GAMEUPDATE2168, GAMEUPDATE2101, GAMEUPDATE2103},
    {moneyStolen, GAMEUPDATE2169, GAMEUPDATE2104, GAMEUPDATE2106, true},
    {moneySafe, GAMEUPDATE2170, GAMEUPDATE2105, GAMEUPDATE2107},
    {dissensionCaused, GAMEUPDATE2171, GAMEUPDATE2108, GAMEUPDATE2110, true},
    {noDissension, GAMEUPDATE2172, GAMEUPDATE2109, GAMEUPDATE2111},
    {countryFramed, GAMEUPDATE2173, GAMEUPDATE2112, GAMEUPDATE2114, true},
    {nobodyFramed, GAMEUPDATE2174, GAMEUPDATE2113, GAMEUPDATE2115},
    {missilesSabotaged, GAMEUPDATE2175, GAMEUPDATE2116, GAMEUPDATE2118, true},
    {missilesIntact, GAMEUPDATE2176, GAMEUPDATE2117, GAMEUPDATE2119},
    {leaderKilled, GAMEUPDATE2177, GAMEUPDATE2120, GAMEUPDATE2122, true},
    {leaderAlive, GAMEUPDATE2178, GAMEUPDATE2121, GAMEUPDATE2123},
    {photosTaken, GAMEUPDATE2179, GAMEUPDATE2124, GAMEUPDATE2126},
    {noPhotos, GAMEUPDATE2180, GAMEUPDATE2125, GAMEUPDATE2127},
    {rebelsStirredUp, GAMEUPDATE2181, GAMEUPDATE2128, GAMEUPDATE2130, true},
    {rebelsCalm, GAMEUPDATE2182, GAMEUPDATE2129, GAMEUPDATE2131},
    {bordersSeen, GAMEUPDATE2183, GAMEUPDATE2132, GAMEUPDATE2134},
    {droneStopped, GAMEUPDATE2184, GAMEUPDATE2133, GAMEUPDATE2135},
    {electionsRigged, GAMEUPDATE2185, GAMEUPDATE2136, GAMEUPDATE2138},
    {electionsFair, GAMEUPDATE2186, GAMEUPDATE2137, GAMEUPDATE2139},
    {rebelsInfiltrated, GAMEUPDATE2187, GAMEUPDATE2140, GAMEUPDATE2142},
    {rebelsOnGuard, GAMEUPDATE2188, GAMEUPDATE2141, GAMEUPDATE2143},
    {researchHacked, GAMEUPDATE2189, GAMEUPDATE2144, GAMEUPDATE2146, true},
    {researchIntact, GAMEUPDATE2190, GAMEUPDATE2145, GAMEUPDATE2147},
    {revolutionEncouraged, GAMEUPDATE2191, GAMEUPDATE2148, GAMEUPDATE2150, true},
    {revolutionFailed, GAMEUPDATE2192, GAMEUPDATE2149, GAMEUPDATE2151},
    {otherTechnologySeen, GAMEUPDATE2161, GAMEUPDATE2088, GAMEUPDATE2090},
};
// clang-format on

const Sentences *sentencesOn(int outcome)
{
    const auto found = std::ranges::find(sentences, outcome, &Sentences::result);
    return found == std::end(sentences) ? nullptr : found;
}

std::string sentence(int outcome, Text Sentences::*reader)
{
    const Sentences *const found = sentencesOn(outcome);
    return found ? textOf(found->*reader) : "";
}

template <std::size_t N> std::string kindText(const Text (&kinds)[N], int kind)
{
    return kind >= 1 && kind <= static_cast<int>(N) ? textOf(kinds[kind - 1]) : "";
}
constexpr Text warheads[] = {Text::GAMEDETX226, Text::biological, Text::chemical};
constexpr Text technologies[] = {Text::GAMEDETX4,  Text::GAMEDETX6,  Text::GAMEDETX8,
                                 Text::GAMEDETX16, Text::GAMEDETX44, Text::GAMEDETX46};

std::string spyText(const News::SpyResult &result, Text Sentences::*reader)
{
    if (result.outcome == countryFramed && (result.target < 1 || result.amount < 1))
        return textOf(Text::GAMEDETX544);
    const std::string amount = getFormatedAmount(result.amount);
    return filled(sentence(result.outcome, reader),
                  {{"countryName", Map::CountryText(result.target)},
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
                   {"technologyType", result.kind == 0 ? textOf(Text::technology) // the news doesn't keep it
                                                       : kindText(technologies, result.kind)},
                   {"deadTroops", getFormatedAmount(result.troopsLost)},
                   {"lostAPCs", getFormatedAmount(result.APCsLost)},
                   {"lostTanks", getFormatedAmount(result.tanksLost)},
                   {"rebelsJoined", getFormatedAmount(result.rebelsJoined)},
                   {"leftRebels", getFormatedAmount(result.rebelsLeft)}});
}

} // namespace

bool News::spySucceeded(int outcome)
{
    return outcome == otherTechnologySeen || std::ranges::count(allMissions(), outcome, &SpyMission::success) > 0;
}

bool News::isLossToSpies(int outcome)
{
    const Sentences *const found = sentencesOn(outcome);
    return found && found->isLoss;
}

std::string News::GetSpyText1ByOP(const SpyResult &result) { return spyText(result, &Sentences::spy); }
std::string News::GetSpyText2ByOP(int outcome) { return sentence(outcome, &Sentences::title); }
std::string News::GetSpyText3ByOP(const SpyResult &result) { return spyText(result, &Sentences::victim); }

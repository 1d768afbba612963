#include "news/news.h"

#include "platform/texts.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

using namespace operation;

constexpr int conquest = 10; // the level of a full-scale battle

/// The numbers of an operation's GAMEUPDATE texts, won and lost: in the news, and to the player who sent it.
struct Sentences {
    int operation;
    int newsWon, newsLost;
    int ownWon, ownLost;
};
// clang-format off
constexpr Sentences sentences[] = {
    {explosiveMissiles, 2222, 2222, 2253, 2253}, {chemicalMissiles, 2222, 2222, 2253, 2253},
    {biologicalMissiles, 2222, 2222, 2253, 2253}, {nuclearMissiles, 2222, 2222, 2253, 2253},
    {missilesOnTroops, 2222, 2222, 2253, 2253}, {fullScaleBattle, 0, 0, 2241, 2241}, {seaInvasion, 0, 0, 2242, 2242},
    {moveEverything, 2223, 2223, 2254, 2254}, {moveTroops, 2223, 2223, 2254, 2254}, {move10, 2223, 2223, 2254, 2254},
    {move25, 2223, 2223, 2254, 2254}, {move50, 2223, 2223, 2254, 2254}, {move75, 2223, 2223, 2254, 2254},
    {move90, 2223, 2223, 2254, 2254}, {raidTroops, 2212, 2213, 2243, 2244}, {raidIndustry, 2214, 2215, 2245, 2246},
    {raidCivilians, 2216, 2217, 2247, 2248}, {raidWarheads, 2218, 2219, 2249, 2250},
    {bringEverythingBack, 2224, 2224, 2255, 2255}, {bringBack10, 2224, 2224, 2255, 2255},
    {bringBack25, 2224, 2224, 2255, 2255}, {bringBack50, 2224, 2224, 2255, 2255},
    {bringBack75, 2224, 2224, 2255, 2255}, {bringBackFromEveryBorder, 2257, 2257, 2257, 2257},
    {artilleryBarrage, 2234, 2234, 2258, 2258}, {helicopterAttack, 2235, 2235, 2259, 2259},
    {navalAttack, 2236, 2236, 2260, 2260}, {harbourRaid, 2237, 2237, 2261, 2261},
    {raidMissiles, 2238, 2238, 2262, 2262}, {cyberAttack, 2233, 2233, 2268, 2268},
    {attackRebels, 2228, 2228, 2263, 2263}, {submarineRaid, 2229, 2230, 2264, 2265},
    {blockade, 2231, 2231, 2266, 2266}, {falseFlagRaid, 2227, 2227, 2261, 2261}, {hurricane, 2232, 2232, 2267, 2267},
    {endSeaInvasion, 2225, 2225, 2256, 2256}, {droneAttack, 2220, 2221, 2251, 2252},
};
// clang-format on
constexpr Sentences anyOther{0, 2226, 2226, 2226, 2226};
constexpr int nothingHit = 2269; // by a cyber attack

constexpr int standstill = 2198; // neither side gains ground
/// How far a full-scale battle went, by its level from 0 to 11 and more.
constexpr int battleWon[] = {2198, 2198, 2198, 2199, 2199, 2200, 2200, 2201, 2202, 2203, 0, 2205};
constexpr int battleLost[] = {2198, 2198, 2199, 2199, 2205, 2200, 2200, 2201, 2202, 2203, 0, 2205};
constexpr int landingWon[] = {2206, 2206, 2206, 2207, 2207, 2200, 2200, 2201, 2202, 2203, 0, 2206};
constexpr int landingLost[] = {2198, 2198, 2208, 2208, 2209, 2210, 2210, 2210, 2211, 2211, 2211, 2208};

std::string line(int number) { return textOf(TextFamily::GAMEUPDATE, number); }

const Sentences &sentencesOf(int operation)
{
    const auto found = std::ranges::find(sentences, operation, &Sentences::operation);
    return found == std::end(sentences) ? anyOther : *found;
}

bool won(const News::WarEvent &event) { return event.report.WarWin >= 1; }

int battleSentence(const News::WarEvent &event)
{
    const bool landing = event.operation == seaInvasion;
    const auto &numbers = landing ? (won(event) ? landingWon : landingLost) : (won(event) ? battleWon : battleLost);
    return numbers[std::clamp(event.report.LevelWinning, 0, 11)];
}

std::string battleText(const News::WarEvent &event)
{
    const int number = battleSentence(event);
    return number ? line(number) : News::GetRandomConquerString(event.seed);
}

/// Names the country that blockades the other, when only one does and neither is conquered.
std::string blockadeLine(const News::WarEvent &event, int number)
{
    const bool X = event.report.BlockadeX >= 1, Y = event.report.BlockadeY >= 1;
    if (X == Y || event.report.LevelWinning == conquest)
        return "";
    const int blockaded = X ? event.attacker : event.defender, by = X ? event.defender : event.attacker;
    return "\n" +
           filled(line(number), {{"attacker", Map::CountryText(by)}, {"targetCountry", Map::CountryText(blockaded)}});
}

/// Names the country that is blamed for a won commando attack.
std::string blameLine(const News::WarEvent &event, int number)
{
    if (!won(event) || event.operation != falseFlagRaid || event.report.targetCountryFrame < 1)
        return "";
    return "\n" + filled(line(number), {{"targetCountry", Map::CountryText(event.report.targetCountryFrame)}});
}

/// What a row says was hit, by the type that it stores.
std::string targetHit(int type)
{
    const auto is = [type](int other) { return type == other ? 1 : 0; };
    return type <= 3 ? News::facilityTypeDestroyedText({.Nuclear = is(1), .Biological = is(2), .Chemical = is(3)})
                     : News::industryTypeDestroyedText({.Industry = is(4), .MilitaryIndustry = is(5), .Banks = is(6)});
}

std::string newsHit(const WarReport &report, int operation)
{
    if (operation != cyberAttack)
        return targetHit(report.TechnologyType);
    return textOf(Text::spy_multi_actiontext2_11) + " " + News::technologyDestroyedText(report);
}

std::string ownHit(const WarReport &report, int operation)
{
    switch (operation) {
    case raidIndustry: return News::industryTypeDestroyedText(report.lostY);
    case hurricane: return News::MoneyDestroyedText(report.lostY.Money);
    case cyberAttack: return News::technologyDestroyedText(report);
    default: return News::facilityTypeDestroyedText(report.lostY);
    }
}

bool isBattle(int operation) { return operation == fullScaleBattle || operation == seaInvasion; }

struct Additions {
    std::string hit, blame, blockade;
};

std::string complete(std::string text, const News::WarEvent &event, const Additions &more)
{
    return filled(std::move(text), {{"attacker", Map::CountryText(event.attacker)},
                                    {"targetCountry", Map::CountryText(event.defender)},
                                    {"targetCapital", Map::CapitalText(event.defender)},
                                    {"techType", more.hit},
                                    {"techReport", more.hit},
                                    {"techInfo", more.hit},
                                    {"extraInfo", more.blame},
                                    {"blockadeInfo", more.blockade},
                                    {"outcome", News::AttackTextStatus(event.report.WarWin)}});
}

std::string newsText(const News::WarEvent &event)
{
    if (isBattle(event.operation))
        return battleText(event);
    if (event.operation == cyberAttack && News::technologyDestroyedText(event.report).empty())
        return line(nothingHit);
    const Sentences &numbers = sentencesOf(event.operation);
    return line(won(event) ? numbers.newsWon : numbers.newsLost);
}

std::string label(std::initializer_list<std::pair<int, Text>> kinds)
{
    Text last = noText;
    for (const auto &[levels, kind] : kinds)
        if (levels >= 1)
            last = kind;
    return textOf(last);
}

} // namespace

News::WarEvent News::warEvent(const TblWarNews &row)
{
    WarEvent event{row.WarType, row.PrimaryWPlayerID, row.TargetWPlayerID,
                   warReportFrom(row.WarBattleData, row.WarType), row.WarID};
    event.report.WarWin = row.WarWin;
    event.report.WarStatus = row.WarStatus;
    return event;
}

News::WarEvent News::asNamed(WarEvent event)
{
    if (event.operation == fullScaleBattle && !won(event))
        std::swap(event.attacker, event.defender);
    return event;
}

bool News::isStandstill(const WarEvent &event)
{
    return isBattle(event.operation) && battleSentence(event) == standstill;
}

bool News::isConquest(const WarEvent &event)
{
    return isBattle(event.operation) && event.report.LevelWinning == conquest;
}

bool News::isSecret(const WarEvent &event)
{
    switch (event.operation) {
    case harbourRaid:
    case cyberAttack:
    case hurricane: return true;
    case submarineRaid:
    case falseFlagRaid: return won(event);
    default: return false;
    }
}

std::string News::TitleTextWarShow(const WarEvent &event, TitleForm form)
{
    const std::string blockade = form == TitleForm::report ? blockadeLine(event, 2196) : "";
    const Additions more{newsHit(event.report, event.operation), blameLine(event, 2197), blockade};
    return complete(newsText(event), asNamed(event), more) + (isBattle(event.operation) ? blockade : "");
}

std::string News::TitleTextAttacker(const WarEvent &event)
{
    const Additions more{ownHit(event.report, event.operation), blameLine(event, 2240), blockadeLine(event, 2239)};
    const Sentences &numbers = sentencesOf(event.operation);
    const bool missed = event.operation == cyberAttack && more.hit.empty();
    const int number = missed ? nothingHit : won(event) ? numbers.ownWon : numbers.ownLost;
    const bool atSea = isBattle(event.operation) || event.operation == operation::blockade;
    return complete(line(number), event, more) + (atSea ? more.blockade : "");
}

std::string News::GetRandomConquerString(int seed)
{
    const std::uint32_t mixed = static_cast<std::uint32_t>(seed) * 2654435769u; // neighbouring ids get different words
    return line(2270 + static_cast<int>((mixed >> 16) % 10));
}

std::string News::AttackTextStatus(int WarWin) { return textOf(WarWin == 1 ? Text::war_text2 : Text::war_text1); }

std::string News::SuperPowersNewsText(i64 civiliansLost)
{
    return textOf(civiliansLost >= 1 ? Text::GAMEDETX246 : Text::GAMEDETX306);
}

std::string News::technologyDestroyedText(const WarReport &report)
{
    constexpr Text names[] = {Text::GAMEDETX54, Text::GAMEDETX576, Text::GAMEDETX55,  Text::GAMEDETX578,
                              Text::GAMEDETX56, Text::GAMEDETX57,  Text::GAMEDETX58,  Text::GAMEDETX59,
                              Text::GAMEDETX60, Text::GAMEDETX61,  Text::GAMEDETX582, Text::GAMEDETX62,
                              Text::GAMEDETX63};
    const int technology = report.RandomIndustrialTarget, levels = report.lostY.Industry;
    if (technology < 1 || technology > static_cast<int>(std::size(names)) || levels < 1)
        return "";
    return textOf(names[technology - 1]) + " " + std::to_string(levels);
}

std::string News::facilityTypeDestroyedText(const Losses &lost)
{
    return label(
        {{lost.Nuclear, Text::GAMEDETX226}, {lost.Biological, Text::GAMEDETX20}, {lost.Chemical, Text::GAMEDETX22}});
}

std::string News::industryTypeDestroyedText(const Losses &lost)
{
    return label(
        {{lost.Industry, Text::GAMEDETX8}, {lost.MilitaryIndustry, Text::GAMEDETX16}, {lost.Banks, Text::GAMEDETX14}});
}

std::string News::MoneyDestroyedText(int millions)
{
    return textOf(Text::GAMEDETX686) + ": " + std::to_string(millions) + " " + textOf(Text::million);
}

std::string News::WarHeadText(int warhead)
{
    constexpr Text names[] = {noText,           Text::warhead_type1, Text::chemical,
                              Text::biological, Text::emp,           Text::warhead_type2};
    return warhead >= 1 && warhead < static_cast<int>(std::size(names)) ? textOf(names[warhead]) : "";
}

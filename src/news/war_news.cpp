#include "news/news.h"

#include "platform/texts.h"
#include "state/functions.h"
#include "state/map.h"

namespace {

using namespace operation;
using enum Text;

constexpr int conquest = 10; // the level of a full-scale battle

struct Outcome {
    constexpr Outcome(Text always) : won(always), lost(always) {}
    constexpr Outcome(Text whenWon, Text whenLost) : won(whenWon), lost(whenLost) {}
    Text won, lost;
};
/// What tells of operations: in the news, and to the player who sent them.
struct Sentences {
    std::initializer_list<int> operations;
    Outcome news, own;
};
// clang-format off
constexpr Sentences sentences[] = {
    {{explosiveMissiles, chemicalMissiles, biologicalMissiles, nuclearMissiles, missilesOnTroops}, GAMEUPDATE2222, GAMEUPDATE2253},
    {{fullScaleBattle}, noText, GAMEUPDATE2241},
    {{seaInvasion}, noText, GAMEUPDATE2242},
    {{moveEverything, moveTroops, move10, move25, move50, move75, move90}, GAMEUPDATE2223, GAMEUPDATE2254},
    {{raidTroops}, {GAMEUPDATE2212, GAMEUPDATE2213}, {GAMEUPDATE2243, GAMEUPDATE2244}},
    {{raidIndustry}, {GAMEUPDATE2214, GAMEUPDATE2215}, {GAMEUPDATE2245, GAMEUPDATE2246}},
    {{raidCivilians}, {GAMEUPDATE2216, GAMEUPDATE2217}, {GAMEUPDATE2247, GAMEUPDATE2248}},
    {{raidWarheads}, {GAMEUPDATE2218, GAMEUPDATE2219}, {GAMEUPDATE2249, GAMEUPDATE2250}},
    {{bringEverythingBack, bringBack10, bringBack25, bringBack50, bringBack75}, GAMEUPDATE2224, GAMEUPDATE2255},
    {{bringBackFromEveryBorder}, GAMEUPDATE2257, GAMEUPDATE2257},
    {{artilleryBarrage}, GAMEUPDATE2234, GAMEUPDATE2258},
    {{helicopterAttack}, GAMEUPDATE2235, GAMEUPDATE2259},
    {{navalAttack}, GAMEUPDATE2236, GAMEUPDATE2260},
    {{harbourRaid}, GAMEUPDATE2237, GAMEUPDATE2261},
    {{raidMissiles}, GAMEUPDATE2238, GAMEUPDATE2262},
    {{cyberAttack}, GAMEUPDATE2233, GAMEUPDATE2268},
    {{attackRebels}, GAMEUPDATE2228, GAMEUPDATE2263},
    {{submarineRaid}, {GAMEUPDATE2229, GAMEUPDATE2230}, {GAMEUPDATE2264, GAMEUPDATE2265}},
    {{blockade}, GAMEUPDATE2231, GAMEUPDATE2266},
    {{falseFlagRaid}, GAMEUPDATE2227, GAMEUPDATE2261},
    {{hurricane}, GAMEUPDATE2232, GAMEUPDATE2267},
    {{endSeaInvasion}, GAMEUPDATE2225, GAMEUPDATE2256},
    {{droneAttack}, {GAMEUPDATE2220, GAMEUPDATE2221}, {GAMEUPDATE2251, GAMEUPDATE2252}},
};
// clang-format on
constexpr Sentences anyOther{{}, GAMEUPDATE2226, GAMEUPDATE2226};
constexpr Text nothingHit = GAMEUPDATE2269; // by a cyber attack

constexpr Text standstill = GAMEUPDATE2198; // neither side gains ground
/// How far a full-scale battle went, by its level from 0 to 11 and more.
constexpr Text battleWon[] = {GAMEUPDATE2198, GAMEUPDATE2198, GAMEUPDATE2198, GAMEUPDATE2199,
                              GAMEUPDATE2199, GAMEUPDATE2200, GAMEUPDATE2200, GAMEUPDATE2201,
                              GAMEUPDATE2202, GAMEUPDATE2203, noText,         GAMEUPDATE2205};
constexpr Text battleLost[] = {GAMEUPDATE2198, GAMEUPDATE2198, GAMEUPDATE2199, GAMEUPDATE2199,
                               GAMEUPDATE2205, GAMEUPDATE2200, GAMEUPDATE2200, GAMEUPDATE2201,
                               GAMEUPDATE2202, GAMEUPDATE2203, noText,         GAMEUPDATE2205};
constexpr Text landingWon[] = {GAMEUPDATE2206, GAMEUPDATE2206, GAMEUPDATE2206, GAMEUPDATE2207,
                               GAMEUPDATE2207, GAMEUPDATE2200, GAMEUPDATE2200, GAMEUPDATE2201,
                               GAMEUPDATE2202, GAMEUPDATE2203, noText,         GAMEUPDATE2206};
constexpr Text landingLost[] = {GAMEUPDATE2198, GAMEUPDATE2198, GAMEUPDATE2208, GAMEUPDATE2208,
                                GAMEUPDATE2209, GAMEUPDATE2210, GAMEUPDATE2210, GAMEUPDATE2210,
                                GAMEUPDATE2211, GAMEUPDATE2211, GAMEUPDATE2211, GAMEUPDATE2208};

const Sentences &sentencesOf(int operation)
{
    const auto found = std::ranges::find_if(
        sentences, [&](const Sentences &row) { return std::ranges::count(row.operations, operation) > 0; });
    return found == std::end(sentences) ? anyOther : *found;
}

bool won(const News::WarEvent &event) { return event.report.WarWin >= 1; }

Text battleSentence(const News::WarEvent &event)
{
    const bool landing = event.operation == seaInvasion;
    const auto &texts = landing ? (won(event) ? landingWon : landingLost) : (won(event) ? battleWon : battleLost);
    return texts[std::clamp(event.report.LevelWinning, 0, 11)];
}

std::string battleText(const News::WarEvent &event)
{
    const Text sentence = battleSentence(event);
    return sentence == noText ? News::GetRandomConquerString(event.seed) : textOf(sentence);
}

/// Names the country that blockades the other, when only one does and neither is conquered.
std::string blockadeLine(const News::WarEvent &event, Text sentence)
{
    const bool X = event.report.BlockadeX >= 1, Y = event.report.BlockadeY >= 1;
    if (X == Y || event.report.LevelWinning == conquest)
        return "";
    const int blockaded = X ? event.attacker : event.defender, by = X ? event.defender : event.attacker;
    return "\n" + filled(textOf(sentence),
                         {{"attacker", Map::CountryText(by)}, {"targetCountry", Map::CountryText(blockaded)}});
}

/// Names the country that is blamed for a won commando attack.
std::string blameLine(const News::WarEvent &event, Text sentence)
{
    if (!won(event) || event.operation != falseFlagRaid || event.report.targetCountryFrame < 1)
        return "";
    return "\n" + filled(textOf(sentence), {{"targetCountry", Map::CountryText(event.report.targetCountryFrame)}});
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
        return textOf(nothingHit);
    const Sentences &texts = sentencesOf(event.operation);
    return textOf(won(event) ? texts.news.won : texts.news.lost);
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
    const std::string blockade = form == TitleForm::report ? blockadeLine(event, GAMEUPDATE2196) : "";
    const Additions more{newsHit(event.report, event.operation), blameLine(event, GAMEUPDATE2197), blockade};
    return complete(newsText(event), asNamed(event), more) + (isBattle(event.operation) ? blockade : "");
}

std::string News::TitleTextAttacker(const WarEvent &event)
{
    const Additions more{ownHit(event.report, event.operation), blameLine(event, GAMEUPDATE2240),
                         blockadeLine(event, GAMEUPDATE2239)};
    const Sentences &texts = sentencesOf(event.operation);
    const bool missed = event.operation == cyberAttack && more.hit.empty();
    const Text sentence = missed ? nothingHit : won(event) ? texts.own.won : texts.own.lost;
    const bool atSea = isBattle(event.operation) || event.operation == operation::blockade;
    return complete(textOf(sentence), event, more) + (atSea ? more.blockade : "");
}

std::string News::GetRandomConquerString(int seed)
{
    constexpr Text conquests[] = {GAMEUPDATE2270, GAMEUPDATE2271, GAMEUPDATE2272, GAMEUPDATE2273, GAMEUPDATE2274,
                                  GAMEUPDATE2275, GAMEUPDATE2276, GAMEUPDATE2277, GAMEUPDATE2278, GAMEUPDATE2279};
    const std::uint32_t mixed = static_cast<std::uint32_t>(seed) * 2654435769u; // neighbouring ids get different words
    return textOf(conquests[(mixed >> 16) % std::size(conquests)]);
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

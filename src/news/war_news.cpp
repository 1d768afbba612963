#include "news/news.h"

#include "platform/texts.h"
#include "state/amounts.h"
#include "state/forces.h"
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
    {{explosiveMissiles, chemicalMissiles, biologicalMissiles, nuclearMissiles, missilesOnTroops}, news_missiles_launched, report_missiles_launched},
    {{fullScaleBattle}, noText, report_full_attack},
    {{seaInvasion}, noText, report_landing},
    {{moveEverything, moveTroops, move10, move25, move50, move75, move90}, news_forces_moved, report_forces_moved},
    {{raidTroops}, {news_troops_bombed, news_troops_not_bombed}, {report_troops_bombed, report_troops_not_bombed}},
    {{raidIndustry}, {news_industry_bombed, news_industry_not_bombed}, {report_industry_bombed, report_industry_not_bombed}},
    {{raidCivilians}, {news_civilians_bombed, news_civilians_not_bombed}, {report_civilians_bombed, report_civilians_not_bombed}},
    {{raidWarheads}, {news_warheads_bombed, news_warheads_not_bombed}, {report_warheads_bombed, report_warheads_not_bombed}},
    {{bringEverythingBack, bringBack10, bringBack25, bringBack50, bringBack75}, news_forces_withdrawn, report_forces_withdrawn},
    {{bringBackFromEveryBorder}, report_all_forces_withdrawn, report_all_forces_withdrawn},
    {{artilleryBarrage}, news_artillery, report_artillery},
    {{helicopterAttack}, news_helicopters, report_helicopters},
    {{navalAttack}, news_naval_attack, news_naval_attack},
    {{harbourRaid}, news_harbour_raided, report_secret_raid},
    {{raidMissiles}, news_missile_sites_attacked, report_missile_sites_attacked},
    {{cyberAttack}, news_cyber_attack, report_cyber_attack},
    {{attackRebels}, news_rebels_attacked, report_rebels_attacked},
    {{submarineRaid}, {news_submarines_hit, news_submarines_failed}, {report_submarines_hit, report_submarines_failed}},
    {{blockade}, news_fleet_sent, report_fleet_sent},
    {{falseFlagRaid}, news_commandos, report_secret_raid},
    {{hurricane}, news_hurricane, report_hurricane},
    {{endSeaInvasion}, news_invasion_ended, report_invasion_ended},
    {{droneAttack}, {news_drones_hit, news_drones_failed}, {report_drones_hit, report_drones_failed}},
};
// clang-format on
constexpr Sentences anyOther{{}, news_operation, news_operation};
constexpr Text nothingHit = report_cyber_attack_failed; // by a cyber attack

constexpr Text standstill = war_stands_still; // neither side gains ground
/// How far a full-scale battle went, by its level from 0 to 11 and more.
constexpr Text battleWon[] = {war_stands_still,
                              war_stands_still,
                              war_stands_still,
                              war_slight_advantage,
                              war_slight_advantage,
                              war_gaining_ground,
                              war_gaining_ground,
                              war_driving_back,
                              war_heavy_losses,
                              war_army_destroyed,
                              noText,
                              war_attack_beaten_back};
constexpr Text battleLost[] = {war_stands_still,
                               war_stands_still,
                               war_slight_advantage,
                               war_slight_advantage,
                               war_attack_beaten_back,
                               war_gaining_ground,
                               war_gaining_ground,
                               war_driving_back,
                               war_heavy_losses,
                               war_army_destroyed,
                               noText,
                               war_attack_beaten_back};
constexpr Text landingWon[] = {landing_holds_coast,
                               landing_holds_coast,
                               landing_holds_coast,
                               landing_advances,
                               landing_advances,
                               war_gaining_ground,
                               war_gaining_ground,
                               war_driving_back,
                               war_heavy_losses,
                               war_army_destroyed,
                               noText,
                               landing_holds_coast};
constexpr Text landingLost[] = {war_stands_still,    war_stands_still,     landing_stands_still, landing_stands_still,
                                landing_stopped,     landing_loses_ground, landing_loses_ground, landing_loses_ground,
                                landing_nearly_lost, landing_nearly_lost,  landing_nearly_lost,  landing_stands_still};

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
    return sentence == noText ? News::GetRandomConquerString(event.WarID) : textOf(sentence);
}

/// Names the country that blockades the other, when only one does and neither is conquered.
std::string blockadeLine(const News::WarEvent &event, Text sentence)
{
    const bool X = event.report.BlockadeX >= 1, Y = event.report.BlockadeY >= 1;
    if (X == Y || isConquest(event))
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
    constexpr Text names[] = {
        noText, nuclear_warheads, biological_warheads, chemical_warheads, industry, military_industry, banks};
    return type >= 1 && type < std::ssize(names) ? textOf(names[type]) : "";
}

std::string newsHit(const WarReport &report, int operation)
{
    if (operation != cyberAttack)
        return targetHit(report.TechnologyType);
    return textOf(Text::levels_lost) + " " + News::technologyDestroyedText(report);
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
    const std::string blockade = form == TitleForm::report ? blockadeLine(event, news_under_blockade_by) : "";
    const Additions more{newsHit(event.report, event.operation), blameLine(event, somebody_else_blamed), blockade};
    return complete(newsText(event), asNamed(event), more) + (isBattle(event.operation) ? blockade : "");
}

std::string News::TitleTextAttacker(const WarEvent &event)
{
    const Additions more{ownHit(event.report, event.operation), blameLine(event, news_somebody_else_blamed),
                         blockadeLine(event, news_under_blockade)};
    const Sentences &texts = sentencesOf(event.operation);
    const bool missed = event.operation == cyberAttack && more.hit.empty();
    const Text sentence = missed ? nothingHit : won(event) ? texts.own.won : texts.own.lost;
    const bool atSea = isBattle(event.operation) || event.operation == operation::blockade;
    return complete(textOf(sentence), event, more) + (atSea ? more.blockade : "");
}

std::string News::GetRandomConquerString(int seed)
{
    constexpr Text conquests[] = {conquest_conquered,        conquest_surrendered,   conquest_government_fallen,
                                  conquest_army_surrendered, conquest_capital_taken, conquest_war_over,
                                  conquest_last_line_fallen, conquest_whole_country, conquest_independence_lost,
                                  conquest_resistance_broken};
    const std::uint32_t mixed = static_cast<std::uint32_t>(seed) * 2654435769u; // neighbouring ids get different words
    return textOf(conquests[(mixed >> 16) % std::size(conquests)]);
}

static bool isTenth(i64 lost, i64 left) { return lost > 0 && lost * 10 >= left; }

/// A tenth or more is gone, and not just a handful of guns; a ship is never few.
static bool isHeavy(int kind, const Losses &lost, const Country &left)
{
    const Force &force = forceOf(kind);
    const i64 number = force.lost(lost), few = kind >= force::ships && kind <= force::carriers ? 0 : 10;
    return number > few && isTenth(number, force.count(left));
}

bool News::isHeavy(const Losses &lost, const Country &left)
{
    bool isAny = isTenth(lost.Civilians, left.Civilians) || isTenth(lost.Money, left.Money);
    for (int kind = force::troops; kind <= force::interceptors; ++kind)
        isAny |= ::isHeavy(kind, lost, left);
    return isAny;
}

std::string News::lossesText(const Losses &lost, const Country &left)
{
    std::string list;
    const auto add = [&](const std::string &entry) { list += (list.empty() ? "" : ", ") + entry; };
    const bool isSmall = lost.Civilians == 0 && lost.Troops == 0 && !isHeavy(lost, left);
    if (lost.Civilians > 0)
        add(counted(textOf(Text::civilians), lost.Civilians));
    for (int kind = force::troops; kind <= force::interceptors; ++kind)
        if (const i64 number = forceOf(kind).lost(lost);
            number > 0 && (kind == force::troops || isSmall || ::isHeavy(kind, lost, left)))
            add(counted(textOf(forceOf(kind).name), number));
    if (isTenth(lost.Money, left.Money) || (isSmall && lost.Money > 0))
        add(millions(currentTexts(), lost.Money));
    return list.empty() ? "" : textOf(Text::your_losses) + ": " + list;
}

std::string News::AttackTextStatus(int WarWin)
{
    return textOf(WarWin == 1 ? Text::the_operation_succeeded : Text::the_operation_failed);
}

std::string News::SuperPowersNewsText(i64 civiliansLost)
{
    return textOf(civiliansLost >= 1 ? Text::powers_condemn_deaths : Text::powers_have_not_reacted);
}

std::string News::technologyDestroyedText(const WarReport &report)
{
    constexpr Text names[] = {Text::troops,
                              Text::apcs,
                              Text::tanks,
                              Text::robots,
                              Text::anti_aircraft_units,
                              Text::artillery,
                              Text::jets,
                              Text::helicopters,
                              Text::warships,
                              Text::submarines,
                              Text::aircraft_carriers,
                              Text::ballistic_missiles,
                              Text::interceptor_missiles};
    const int technology = report.RandomIndustrialTarget, levels = report.lostY.Industry;
    if (technology < 1 || technology > static_cast<int>(std::size(names)) || levels < 1)
        return "";
    return textOf(names[technology - 1]) + " " + std::to_string(levels);
}

std::string News::facilityTypeDestroyedText(const Losses &lost)
{
    return label({{lost.Nuclear, Text::nuclear_warheads},
                  {lost.Biological, Text::biological_warheads},
                  {lost.Chemical, Text::chemical_warheads}});
}

std::string News::industryTypeDestroyedText(const Losses &lost)
{
    return label(
        {{lost.Industry, Text::industry}, {lost.MilitaryIndustry, Text::military_industry}, {lost.Banks, Text::banks}});
}

std::string News::industryDamageText(const WarEvent &event)
{
    const std::string hit = event.operation == raidIndustry ? industryTypeDestroyedText(event.report.lostY) : "";
    return hit.empty() ? "" : textOf(Text::damaged) + " " + hit;
}

std::string News::MoneyDestroyedText(int millions)
{
    return textOf(Text::money_lost) + ": " + std::to_string(millions) + " " + textOf(Text::million);
}

std::string News::WarHeadText(int warhead)
{
    constexpr Text names[] = {noText,
                              Text::conventional_warheads,
                              Text::chemical_warheads,
                              Text::biological_warheads,
                              Text::electromagnetic_warheads,
                              Text::nuclear_warheads};
    return warhead >= 1 && warhead < static_cast<int>(std::size(names)) ? textOf(names[warhead]) : "";
}

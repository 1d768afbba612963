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
    bool isLoss = false; // the victim is worse off, or has barely survived
};
// clang-format off
constexpr Sentences sentences[] = {
    {forcesSeen, title_forces_counted, forces_counted, own_forces_counted},
    {forcesUnseen, title_forces_not_counted, forces_not_counted, own_forces_not_counted},
    {economySeen, title_accounts_copied, accounts_copied, own_accounts_copied},
    {economyUnseen, title_accounts_not_copied, accounts_not_copied, own_accounts_not_copied},
    {technologySeen, title_technology_seen, technology_seen, own_technology_seen},
    {technologyUnseen, title_technology_not_seen, technology_not_seen, own_technology_not_seen},
    {airBaseBombed, title_air_base_bombed, air_base_bombed, own_air_base_bombed, true},
    {airBaseIntact, title_air_base_not_bombed, air_base_not_bombed, own_air_base_not_bombed},
    {warheadsSabotaged, title_warheads_sabotaged, warheads_sabotaged, own_warheads_sabotaged, true},
    {warheadsIntact, title_warheads_not_sabotaged, warheads_not_sabotaged, own_warheads_not_sabotaged},
    {economyWrecked, title_economy_wrecked, economy_wrecked, own_economy_wrecked, true},
    {economyIntact, title_economy_not_wrecked, economy_not_wrecked, own_economy_not_wrecked},
    {moneyStolen, title_money_stolen, money_stolen, own_money_stolen, true},
    {moneySafe, title_money_not_stolen, money_not_stolen, own_money_not_stolen},
    {dissensionCaused, title_dissension_caused, dissension_caused, own_dissension_caused, true},
    {noDissension, title_dissension_not_caused, dissension_not_caused, own_dissension_not_caused},
    {countryFramed, title_misled, evidence_believed, own_country_misled, true},
    {nobodyFramed, title_not_misled, evidence_not_believed, own_country_not_misled},
    {missilesSabotaged, title_missiles_sabotaged, missiles_sabotaged, own_missiles_sabotaged, true},
    {missilesIntact, title_missiles_not_sabotaged, missiles_not_sabotaged, own_missiles_not_sabotaged},
    {leaderKilled, title_leader_killed, leader_killed, own_leader_killed, true},
    {leaderAlive, title_leader_survived, leader_survived, own_leader_survived, true},
    {photosTaken, title_satellite_saw_forces, satellite_saw_forces, satellite_saw_own_forces},
    {noPhotos, title_satellite_saw_nothing, satellite_saw_nothing, satellite_saw_nothing_here},
    {rebelsStirredUp, title_rebels_stirred_up, rebels_stirred_up, own_rebels_stirred_up, true},
    {rebelsCalm, title_rebels_not_stirred_up, rebels_not_stirred_up, own_rebels_not_stirred_up},
    {bordersSeen, title_drone_saw_borders, drone_saw_borders, drone_saw_own_borders},
    {droneStopped, title_drone_stopped, drone_was_stopped, foreign_drone_stopped},
    {electionsRigged, title_election_rigged, election_rigged, own_election_rigged, true},
    {electionsFair, title_election_not_rigged, election_not_rigged, own_election_not_rigged},
    {rebelsInfiltrated, title_rebels_won_over, rebels_won_over, own_rebels_won_over},
    {rebelsOnGuard, title_rebels_not_won_over, rebels_not_won_over, own_rebels_not_won_over},
    {researchHacked, title_research_attacked, research_attacked, own_research_attacked, true},
    {researchIntact, title_research_not_attacked, research_not_attacked, own_research_not_attacked},
    {revolutionEncouraged, title_revolution_started, revolution_started, own_revolution_started, true},
    {revolutionFailed, title_revolution_not_started, revolution_not_started, own_revolution_not_started},
    {otherTechnologySeen, title_technology_seen, technology_seen, own_technology_seen},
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
constexpr Text warheads[] = {Text::nuclear_warheads, Text::biological_warheads, Text::chemical_warheads};
constexpr Text technologies[] = {Text::education,         Text::science,   Text::industry,
                                 Text::military_industry, Text::espionage, Text::counter_espionage};

std::string spyText(const SpyReport &report, Text Sentences::*reader)
{
    if (report.outcome == countryFramed && (report.Y.PlayerID < 1 || report.amount < 1))
        return textOf(Text::evidence_set_countries_at_odds);
    const std::string amount = getFormatedAmount(report.amount);
    return filled(sentence(report.outcome, reader),
                  {{"countryName", Map::CountryText(report.Y.PlayerID)},
                   {"countryNameA", Map::CountryText(report.Y.PlayerID)},
                   {"countryNameB", Map::CountryText(saturated(report.amount))},
                   {"jetsLost", amount},
                   {"moneyLost", amount},
                   {"moneyStole", amount},
                   {"troopsLeft", amount},
                   {"missilesDestroyed", amount},
                   {"numberOfRebels", amount},
                   {"techLevelLost", amount},
                   {"technologyLevels", amount},
                   {"techType", kindText(warheads, report.kind)},
                   {"technologyType", report.kind == 0 ? textOf(Text::technology) // the news doesn't keep it
                                                       : kindText(technologies, report.kind)},
                   {"deadTroops", getFormatedAmount(report.lostY.Troops)},
                   {"lostAPCs", getFormatedAmount(report.lostY.APCs)},
                   {"lostTanks", getFormatedAmount(report.lostY.Tanks)},
                   {"rebelsJoined", getFormatedAmount(report.joinedRebels)},
                   {"leftRebels", getFormatedAmount(report.leftRebels)}});
}

} // namespace

bool News::spySucceeded(int outcome)
{
    return outcome == otherTechnologySeen || std::ranges::count(allMissions(), outcome, &SpyMission::success) > 0;
}

bool News::isLossToSpies(const SpyReport &report)
{
    const Sentences *const found = sentencesOn(report.outcome);
    const bool isMoney = report.outcome == economyWrecked || report.outcome == moneyStolen;
    return found && found->isLoss && !(isMoney && report.amount < 1);
}

Losses News::lostToSpies(const SpyReport &report)
{
    const int amount = saturated(report.amount);
    switch (report.outcome) {
    case economyWrecked:
    case moneyStolen: return {.Money = amount};
    case airBaseBombed: return {.Jets = amount};
    case missilesSabotaged: return {.BallisticMissiles = amount};
    case dissensionCaused: return {.Troops = report.amount};
    case revolutionEncouraged: return report.lostY;
    default: return {};
    }
}

std::string News::GetSpyText1ByOP(const SpyReport &report) { return spyText(report, &Sentences::spy); }
std::string News::GetSpyText2ByOP(int outcome) { return sentence(outcome, &Sentences::title); }
std::string News::GetSpyText3ByOP(const SpyReport &report) { return spyText(report, &Sentences::victim); }

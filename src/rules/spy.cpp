#include "rules/spy.h"

#include "platform/random.h"
#include "platform/texts.h"
#include "state/functions.h"
#include "state/messages.h"

namespace {

using namespace spyResult;

// clang-format off
constexpr SpyMission missions[] = {
    {mission::spyOnForces, Text::spy_on_forces, "spy1", 25, 40, 5, forcesSeen, 4, forcesUnseen},
    {mission::spyOnEconomy, Text::spy_on_the_economy, "spy2", 10, 60, 5, economySeen, 3, economyUnseen},
    {mission::spyOnTechnology, Text::spy_on_technology, "spy3", 35, 35, 5, technologySeen, 5, technologyUnseen},
    {mission::bombAirBase, Text::bomb_an_air_base, "spy4", 75, 15, 3, airBaseBombed, 10, airBaseIntact},
    {mission::sabotageWarheads, Text::sabotage_warhead_research, "spy5", 100, 10, 3, warheadsSabotaged, 20, warheadsIntact},
    {mission::wreckEconomy, Text::wreck_the_economy, "spy6", 250, 17, 3, economyWrecked, 25, economyIntact},
    {mission::stealMoney, Text::steal_money, "spy_steal_money", 100, 13, 3, moneyStolen, 15, moneySafe},
    {mission::causeDissension, Text::cause_dissension, "spy_cause_dissension", 300, 8, 3, dissensionCaused, 75, noDissension},
    {mission::frameCountry, Text::frame_another_country, "spy_frame_other_country", 700, 5, 1, countryFramed, 200, nobodyFramed},
    {mission::sabotageMissiles, Text::sabotage_ballistic_missiles, "spy10", 175, 7, 3, missilesSabotaged, 35, missilesIntact},
    {mission::killLeader, Text::assassinate_the_leader, "spy11", 500, 1, 1, leaderKilled, 1000, leaderAlive},
    {mission::encourageRevolution, Text::encourage_a_revolution, "icon_encourage_revolution", 500, 4, 3, revolutionEncouraged, 175, revolutionFailed},
    {mission::stirUpRebels, Text::stir_up_rebels, "spy13", 50, 18, 3, rebelsStirredUp, 75, rebelsCalm},
    {mission::launchSatellite, Text::satellite_reconnaissance, "spy_satellite", 100, 0, 3, photosTaken, 5, 0},
    {mission::droneFlight, Text::drone_reconnaissance, "spy_uav", 1, 0, 3, bordersSeen, 1, droneStopped},
    {mission::rigElections, Text::rig_the_elections, "spy_rig_elections", 950, 3, 1, electionsRigged, 400, electionsFair},
    {mission::infiltrateRebels, Text::infiltrate_your_own_rebels, "spy_infiltrate_rebels", 200, 10, 3, rebelsInfiltrated, 100, rebelsOnGuard},
    {mission::cyberAttackResearch, Text::cyber_attack_on_research, "spy_cyber_attack", 50, 5, 3, researchHacked, 15, researchIntact},
};
// clang-format on
constexpr SpyMission noMission{0, Text::choose_mission, "spyicon", 0, 0, 3, 0, 0, 0};

/// Takes at most what is there, and tells how much that was.
template <class T> T take(T &stock, i64 amount)
{
    const T taken = static_cast<T>(std::clamp<i64>(amount, 0, std::max<i64>(stock, 0)));
    stock -= taken;
    return taken;
}

void joinRebels(Country &country, i64 civilians) { country.Rebels += take(country.Civilians, civilians); }
void leaveRebels(Country &country, i64 rebels) { country.Civilians += take(country.Rebels, rebels); }

/// Rebels gain up to so many civilians; where they are the majority already, all of them.
i64 recruitRebels(Country &country, i64 civilians)
{
    const i64 before = country.Rebels;
    joinRebels(country, country.Rebels < country.Civilians ? civilians : country.Civilians);
    return country.Rebels - before;
}

// Each effect tells whether there was anything to hit.

bool bombAirbase(SpyReport &report)
{
    if (report.Y.Jets <= 0)
        return false;
    report.amount = take(report.Y.Jets, drawBetween(1, 12));
    return true;
}

bool sabotageWarheads(SpyReport &report)
{
    int *const programmes[] = {&report.Y.TechNuclearWarHead, &report.Y.TechBiologicalWarHead,
                               &report.Y.TechChemicalWarHead};
    const auto alive = [](const int *level) { return *level > 0; };
    const auto first = std::ranges::find_if(programmes, alive);
    if (first == std::end(programmes))
        return false;
    const auto draw = drawBetween(1, 10);
    const auto levels = drawBetween(1, 5);
    const int drawn = draw <= 4 ? 0 : draw <= 7 ? 1 : 2;
    const auto hit = alive(programmes[drawn]) ? drawn : first - programmes;
    report.amount = take(*programmes[hit], levels);
    report.kind = static_cast<int>(hit) + 1;
    return true;
}

bool stealMoney(SpyReport &report)
{
    const int money = report.Y.Money;
    if (money <= 0 || (money > 10 && money < 100))
        return false;
    report.amount = take(report.Y.Money, money >= 100 ? 10 * (money / 100) : money);
    report.X.Money = saturated(i64(report.X.Money) + report.amount);
    return true;
}

bool causeDissension(SpyReport &report)
{
    const auto percent = drawBetween(1, 15);
    if (report.Y.Troops > 1000)
        report.amount = take(report.Y.Troops, percent * (report.Y.Troops / 100));
    else if (report.Y.Reserves > 1000)
        report.amount = take(report.Y.Reserves, percent * (report.Y.Reserves / 100));
    return report.amount > 0;
}

bool encourageRevolution(SpyReport &report)
{
    const i64 rebels = report.Y.Rebels;
    const bool many = rebels > 100'000;
    report.lostY.Troops = take(report.Y.Troops, drawUpTo(many ? rebels / 100 : 5000));
    report.lostY.APCs = take(report.Y.APCs, drawUpTo(many ? rebels / 10'000 : 250));
    report.lostY.Tanks = take(report.Y.Tanks, drawUpTo(many ? rebels / 10'000 : 200));
    report.joinedRebels = recruitRebels(report.Y, drawBetween(1000, 500'000));
    return true;
}

bool infiltrateRebels(SpyReport &report)
{
    const i64 rebels = report.X.Rebels;
    report.amount = rebels <= 10'000 ? rebels : drawBetween(5, 20) * (rebels / 100);
    leaveRebels(report.X, report.amount);
    return true;
}

bool cyberAttack(SpyReport &report)
{
    int *const levels[] = {&report.Y.TechEducation,        &report.Y.TechScience,   &report.Y.TechIndustry,
                           &report.Y.TechMilitaryIndustry, &report.Y.TechEspionage, &report.Y.TechCounterEspionage};
    report.kind = static_cast<int>(drawBetween(1, 6));
    const int fall = static_cast<int>(drawBetween(1, 5));
    int &level = *levels[report.kind - 1];
    if (level <= 1)
        return false;
    report.amount = std::min(fall, level - 1);
    level -= report.amount;
    return true;
}

bool applyEffect(SpyReport &report, int missionID)
{
    switch (missionID) {
    case mission::spyOnForces:
    case mission::spyOnEconomy:
    case mission::rigElections: return true; // told by the report, or changed by the order
    case mission::spyOnTechnology:           // sometimes the report is of another kind
        if (drawBetween(1, 100) < 50)
            report.outcome = otherTechnologySeen;
        return true;
    case mission::bombAirBase: return bombAirbase(report);
    case mission::sabotageWarheads: return sabotageWarheads(report);
    case mission::wreckEconomy: report.amount = take(report.Y.Money, report.Y.Money); return true;
    case mission::stealMoney: return stealMoney(report);
    case mission::causeDissension: return causeDissension(report);
    case mission::frameCountry:
        report.amount = drawBetween(1, 3); // how far the framed country's relations fall
        return true;
    case mission::sabotageMissiles:
        if (report.Y.BallisticMissiles <= 0)
            return false;
        report.amount = take(report.Y.BallisticMissiles, drawBetween(1, report.Y.BallisticMissiles));
        return true;
    case mission::killLeader:
        report.Y.Civilians = 0;
        report.lossCode = loss::leaderKilled;
        return true;
    case mission::encourageRevolution: return encourageRevolution(report);
    case mission::stirUpRebels: report.amount = recruitRebels(report.Y, drawBetween(1000, 500'000)); return true;
    case mission::infiltrateRebels: return infiltrateRebels(report);
    case mission::cyberAttackResearch: return cyberAttack(report);
    default: return false;
    }
}

void weighChance(SpyReport &report, const SpyMission &mission)
{
    const int lead = report.X.TechEspionage - report.Y.TechCounterEspionage;
    report.gap = lead == 0 ? 1 : std::abs(lead);
    report.bonus = std::abs(lead) * mission.leadFactor;
    const bool neverWorse = mission.id == mission::encourageRevolution || mission.id == mission::infiltrateRebels;
    if (mission.baseChance > 0)
        report.chance = mission.baseChance + (lead > 0 ? report.bonus : neverWorse ? 0 : -report.bonus);
}

} // namespace

std::span<const SpyMission> allMissions() { return missions; }

const SpyMission &spyMission(int id)
{
    const auto found = std::ranges::find(missions, id, &SpyMission::id);
    return found == std::end(missions) ? noMission : *found;
}

SpyReport SpyOP(const Country &X, const Country &Y, int missionID)
{
    const SpyMission &mission = spyMission(missionID);
    SpyReport report{.X = X, .Y = Y};
    weighChance(report, mission);
    const bool won = drawBetween(1, 100) <= report.chance;
    report.X.Money -= mission.price;
    if (mission.baseChance == 0)
        return report;

    report.outcome = won ? mission.success : mission.failure;
    if (won && applyEffect(report, missionID)) {
        report.X.Score = saturated(i64(X.Score) + mission.successScore);
        return report;
    }
    report.outcome = mission.failure;
    if (won && (missionID == mission::causeDissension || missionID == mission::cyberAttackResearch)) {
        // A success that found nothing still counts for something.
        report.X.Score = saturated(i64(X.Score) + mission.successScore - 5);
        return report;
    }
    if (missionID == mission::encourageRevolution) {
        const i64 before = report.Y.Rebels;
        leaveRebels(report.Y, drawBetween(1, 2'500'001));
        report.leftRebels = before - report.Y.Rebels;
    } else {
        report.X.Score = std::max(X.Score - 5, 0);
    }
    return report;
}

int CheckSpyMissionCost(int mission) { return spyMission(mission).price; }
int successOf(int mission) { return spyMission(mission).success; }

std::string CheckSpyImage(int outcome)
{
    for (const SpyMission &mission : missions)
        if (outcome > 0 && (outcome == mission.success || outcome == mission.failure))
            return drawable(mission.picture);
    return "";
}

int protection(const Country &target, int mission)
{
    switch (mission) {
    case mission::stealMoney: return target.TechSafeBank >= 1 ? message::protectedByBankVault : message::none;
    case mission::killLeader: return target.TechUzbekGuards >= 1 ? message::protectedByBodyguards : message::none;
    case mission::launchSatellite:
    case mission::droneFlight: return target.TechBlackout >= 1 ? message::protectedByBlackout : message::none;
    default: return message::none;
    }
}

std::string spyNewsData(const SpyReport &report)
{
    const auto joined = [](std::initializer_list<i64> values) {
        std::string text;
        for (const i64 value : values)
            text += (text.empty() ? "" : ",") + std::to_string(value);
        return text;
    };
    switch (report.outcome) {
    case forcesSeen:
    case economySeen:
    case technologySeen:
    case warheadsSabotaged:
        return joined({report.chance, report.amount, report.bonus, report.gap, report.kind, report.X.TechEspionage,
                       report.Y.TechCounterEspionage});
    case revolutionEncouraged:
    case revolutionFailed:
        return joined(
            {report.lostY.Troops, report.lostY.APCs, report.lostY.Tanks, report.joinedRebels, report.leftRebels});
    default: return joined({report.amount});
    }
}

SpyReport spyReportFrom(const TblSpyNews &row)
{
    std::string text = row.SpyArray;
    std::erase_if(text, [](char c) { return c == '"' || c == ' '; });
    const auto number = [values = splitAtCommas(text)](std::size_t at) {
        return at < values.size() ? numberIn(values[at]) : 0;
    };
    SpyReport report{
        .X = {.PlayerID = row.PrimarySPlayerID}, .Y = {.PlayerID = row.TargetSPlayerID}, .outcome = row.SpyOPData};
    switch (row.SpyOPData) {
    case forcesSeen:
    case economySeen:
    case technologySeen:
    case warheadsSabotaged:
        report.amount = number(1);
        report.kind = number(4);
        break;
    case revolutionEncouraged:
    case revolutionFailed:
        report.lostY = {.Troops = number(0), .APCs = number(1), .Tanks = number(2)};
        report.joinedRebels = number(3);
        report.leftRebels = number(4);
        break;
    default: report.amount = number(0);
    }
    return report;
}

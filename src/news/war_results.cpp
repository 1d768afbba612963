#include "news/reports.h"

#include "news/news.h"
#include "platform/texts.h"
#include "state/amounts.h"
#include "state/forces.h"
#include "state/map.h"
#include "state/rows.h"

namespace {

using namespace operation;

using Operations = std::array<int, 17>;
constexpr bool holds(const Operations &list, int operation)
{
    return operation > 0 && std::ranges::find(list, operation) != list.end();
}

constexpr Operations missileStrikes{explosiveMissiles, chemicalMissiles, biologicalMissiles, nuclearMissiles,
                                    missilesOnTroops};
constexpr Operations civiliansHit{explosiveMissiles, chemicalMissiles, biologicalMissiles, nuclearMissiles,
                                  raidCivilians,     attackRebels,     hurricane};
/// Operations whose report says whether they succeeded; in the news cyber attacks do so as well.
constexpr Operations withStatus{
    explosiveMissiles, chemicalMissiles, biologicalMissiles, nuclearMissiles,  missilesOnTroops, raidTroops,
    raidIndustry,      raidCivilians,    raidWarheads,       artilleryBarrage, helicopterAttack, navalAttack,
    harbourRaid,       raidMissiles,     submarineRaid,      blockade,         falseFlagRaid};

/// A kind of unit and the operations that can cost it.
struct Unit {
    int force; ///< force::Kind
    Operations operations;
};
// clang-format off
constexpr Unit troops{force::troops,
                      {fullScaleBattle, seaInvasion, missilesOnTroops, raidTroops, artilleryBarrage, navalAttack,
                       harbourRaid, attackRebels, falseFlagRaid, droneAttack}};
constexpr Unit otherUnits[] = {
    {force::APCs, {fullScaleBattle, seaInvasion, raidTroops, helicopterAttack, droneAttack}},
    {force::tanks, {fullScaleBattle, seaInvasion, raidTroops, helicopterAttack}},
    {force::robots, {fullScaleBattle, seaInvasion, raidTroops, helicopterAttack}},
    {force::artillery, {fullScaleBattle, seaInvasion, artilleryBarrage, helicopterAttack}},
    {force::antiAir, {fullScaleBattle, seaInvasion, raidTroops, raidIndustry, raidCivilians, raidWarheads}},
    {force::helicopters, {fullScaleBattle, seaInvasion, helicopterAttack}},
    {force::drones, {droneAttack}},
    {force::jets, {fullScaleBattle, seaInvasion, raidTroops, raidIndustry, raidCivilians, raidWarheads, raidMissiles}},
    {force::ships, {fullScaleBattle, seaInvasion, navalAttack, harbourRaid, blockade}},
    {force::submarines, {fullScaleBattle, seaInvasion, submarineRaid, blockade}},
    {force::carriers, {fullScaleBattle, seaInvasion, blockade}},
};
// clang-format on

/// The report being made: an event, and whether it comes from the news.
struct Report {
    News::WarEvent event;
    bool fromNews;
    ReportSide attacker, defender;
    bool zombieDefender = false;
};

std::string outcomeText(const Report &report)
{
    const News::WarEvent &event = report.event;
    const std::string title =
        report.fromNews ? News::TitleTextWarShow(event, News::TitleForm::report) : News::TitleTextAttacker(event);
    const bool secret = News::isSecret(event) && !(report.fromNews && event.operation == hurricane);
    const bool saysStatus = holds(withStatus, event.operation) || (event.operation == cyberAttack && report.fromNews);
    if (News::isConquest(event))
        return title;
    return title + (saysStatus ? "\n" + News::AttackTextStatus(event.report.WarWin) : "") +
           (secret ? "\n" + textOf(report.fromNews ? Text::nobody_knows_who_it_was : Text::nobody_knows_it_was_you)
                   : "");
}

ReportSide sideOf(const World &world, int country, Text caption)
{
    if (checkZombie(world, country))
        return {drawable("leader_zombies"), textOf(Text::zombies), textOf(caption)};
    return {Map::CountryImageSprite(country), Map::CountryText(country), textOf(caption)};
}

ReportSide attackerOf(const World &world, const Report &report)
{
    const int attacker = report.event.attacker;
    if (report.fromNews && News::isSecret(report.event) && !checkZombie(world, attacker))
        return {Map::CountryImageSprite(Map::unknownCountry), "???", textOf(Text::losses)};
    return sideOf(world, attacker, report.fromNews ? Text::losses : Text::your_losses);
}

Figure figure(const std::string &what, const ReportSide &side, const std::string &number, Tone tone = Tone::neutral)
{
    return {number, what + " " + side.name + " " + number, tone};
}

/// What a line counts.
struct Counted {
    std::string label;
    std::string_view picture;
};
Counted people(Text label) { return {textOf(label), "menu_people"}; }

WarReportLine line(const Report &report, const Counted &counted, const std::string &X, const std::string &Y,
                   Tone toneX = Tone::neutral, Tone toneY = Tone::neutral)
{
    const std::string what = counted.label + " " + textOf(Text::losses);
    return {counted.label, drawable(counted.picture), figure(what, report.attacker, X, toneX),
            figure(what, report.defender, Y, toneY)};
}

WarReportLine line(const Report &report, const Unit &unit)
{
    const WarReport &war = report.event.report;
    const Force &force = forceOf(unit.force);
    return line(report, {textOf(force.name), force.picture}, getFormatedAmount(force.lost(war.lostX)),
                getFormatedAmount(force.lost(war.lostY)));
}

WarReportLine prisoners(const Report &report)
{
    const WarReport &war = report.event.report;
    const std::string what = textOf(Text::prisoners_of_war);
    return {what, drawable("icon_prisoners"), figure(what, report.attacker, getFormatedAmount(war.TroopsCapturedX)),
            figure(what, report.defender, getFormatedAmount(war.TroopsCapturedY))};
}

WarReportLine missilesLost(const Report &report)
{
    const Losses &lost = report.event.report.lostY;
    const bool interceptors = report.event.operation == submarineRaid;
    WarReportLine result =
        line(report,
             interceptors ? Counted{textOf(Text::interceptor_missiles), "u_antiballistic"}
                          : Counted{textOf(Text::ballistic_missiles), "u_ballistic"},
             "", getFormatedAmount(interceptors ? lost.AntiBallisticMissiles : lost.BallisticMissiles));
    result.attacker = {};
    return result;
}

/// Civilians killed; or, after an attack on rebels, who changed sides.
WarReportLine civilians(const Report &report)
{
    const WarReport &war = report.event.report;
    const bool rebels = report.event.operation == attackRebels;
    if (rebels && war.RebelsLeaving >= 1 && war.RebelsJoin == 0) {
        const std::string number = getFormatedAmount(war.RebelsLeaving);
        return line(report, people(Text::civilians), "+" + number, "-" + number, Tone::good, Tone::danger);
    }
    if (rebels && war.RebelsLeaving == 0 && war.RebelsJoin >= 1) {
        const std::string number = getFormatedAmount(war.RebelsJoin);
        return line(report, people(Text::rebels), "-" + number, "+" + number, Tone::danger, Tone::good);
    }
    return line(report, people(report.zombieDefender ? Text::zombies : Text::civilians), "0",
                getFormatedAmount(war.lostY.Civilians));
}

std::vector<WarReportLine> lines(const Report &report)
{
    const int operation = report.event.operation;
    std::vector<WarReportLine> list;
    if (holds(troops.operations, operation))
        list.push_back(line(report, troops));
    if (isBattle(operation))
        list.push_back(prisoners(report));
    for (const Unit &unit : otherUnits)
        if (holds(unit.operations, operation))
            list.push_back(line(report, unit));
    if (operation == raidMissiles || operation == submarineRaid)
        list.push_back(missilesLost(report));
    if (holds(civiliansHit, operation))
        list.push_back(civilians(report));
    return list;
}

std::string missileText(const Report &report)
{
    const WarReport &war = report.event.report;
    if (!holds(missileStrikes, report.event.operation))
        return "";
    const int lasers = std::max(war.InterceptedByLasers, 0);
    return filled(textOf(lasers >= 1 ? Text::missiles_with_lasers : Text::missiles_without_lasers),
                  {{"launched", getFormatedAmount(i64{war.HowManyBallisticMissilesLaunched} + lasers)},
                   {"type", News::WarHeadText(war.BallisticWarHead)},
                   {"target", Map::CountryText(report.event.defender)},
                   {"hits", getFormatedAmount(war.HowManyBallisticMissilesHit)},
                   {"lasers", getFormatedAmount(lasers)},
                   {"abm", getFormatedAmount(war.HowManyAntiBallisticMissilesUsed)}});
}

std::string damageText(const News::WarEvent &event)
{
    const Losses &lost = event.report.lostY;
    if (event.operation == hurricane && lost.Money > 0)
        return textOf(Text::lost_to_hurricane) + " " + millions(currentTexts(), lost.Money);
    return News::industryDamageText(event);
}

std::string superPowersText(const News::WarEvent &event)
{
    const WarReport &war = event.report;
    if (event.operation == hurricane)
        return "";
    if (event.operation == attackRebels && war.SuperPowerSelect > 0)
        return filled(textOf(Text::relations_lowered_over_rebels),
                      {{"countryName", Map::CountryText(outside::firstPower + war.SuperPowerSelect - 1)}});
    const bool declaredWar = war.WarStatus == 1 && event.operation != attackRebels;
    return News::SuperPowersNewsText(war.lostY.Civilians) +
           (declaredWar ? "\n" + textOf(Text::target_declared_war) : "");
}

} // namespace

WarResults News::warResults(const World &world, WarEvent event, bool fromNews)
{
    const Country own = ownCountry(world);
    const bool rebels = event.operation == attackRebels;
    if (rebels)
        event.defender = Map::unknownCountry;
    for (Losses *lost : {&event.report.lostX, &event.report.lostY})
        lost->Troops = std::max<i64>(lost->Troops, 0);

    Report report{.event = event, .fromNews = fromNews};
    report.attacker = attackerOf(world, report);
    report.defender = sideOf(world, event.defender, rebels && fromNews ? Text::losses : Text::losses_of_target);
    report.zombieDefender = checkZombie(world, event.defender);
    return {.title = textOf(Text::result_of_the_attack),
            .subTitle =
                fromNews ? textOf(Text::date) + ": " + showGameDate(own.TurnPass) : textOf(Text::for_the_head_of_state),
            .outcome = outcomeText(report),
            .attacker = report.attacker,
            .defender = report.defender,
            .lines = lines(report),
            .missiles = missileText(report),
            .damage = damageText(event),
            .superPowers = superPowersText(event),
            .canAttackAgain = rebels && !fromNews && own.Rebels > 0};
}

#include "news/news_lists.h"

#include "news/reports.h"
#include "rules/borders.h"
#include "rules/diplomacy.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "rules/spy.h"
#include "rules/war_orders.h"
#include "state/functions.h"
#include "state/messages.h"
#include "state/rows.h"

namespace {

bool isOneCountry(const News::Scope &scope) { return scope.region == region::oneCountry && scope.country > 0; }

bool inRegion(const World &world, int region, int country)
{
    return world.db.countRegionCountries(region, country) > 0;
}

GameNewsRelationsData relationsRow(const World &world, const TblRelationsNews &row)
{
    const int player = ownCountry(world).PlayerID;
    const int sender = row.PrimaryRPlayerID, target = row.TargetRPlayerID;
    const TblWarNews *massacre = massacreBehind(world, row);
    return {.RelationsID = row.RelationsID,
            .ImgP = Map::CountryLeaderImageSprite(sender),
            .ImgT = Map::CountryLeaderImageSprite(target),
            .TxtRelations = massacre ? News::TitleTextWarShow(News::warEvent(*massacre), News::TitleForm::list)
                                     : News::GetDiplomacyNews(row, player),
            .PrimaryPlayerID = sender,
            .TargetPlayerID = target,
            .answerable = whyNot(world, OfferAnswer{player, row.RelationsID}) == message::none,
            .isMilestone = row.RelationsOP == action::declareWar && !massacre};
}

/// Where neither of two humans has begun their war, each has a row of his own, to read in his turn, and it may begin
/// anew soon after a cease-fire. A list names it once, the last time.
bool isToldAgain(const std::vector<TblRelationsNews> &rows, const TblRelationsNews &row)
{
    const auto isBegunByNobody = [](const TblRelationsNews &news) {
        return news.RelationsOP == action::declareWar && news.RelationsData[0] == begunByNobody;
    };
    const auto pairOf = [](const TblRelationsNews &news) {
        return std::minmax({news.PrimaryRPlayerID, news.TargetRPlayerID});
    };
    return isBegunByNobody(row) && std::ranges::any_of(rows, [&](const TblRelationsNews &other) {
               return other.RelationsID > row.RelationsID && isBegunByNobody(other) && pairOf(other) == pairOf(row);
           });
}

bool hasReport(const TblWarNews &row)
{
    using namespace operation;
    constexpr int battles[] = {
        explosiveMissiles, chemicalMissiles, biologicalMissiles, nuclearMissiles, missilesOnTroops, fullScaleBattle,
        raidTroops,        raidIndustry,     raidCivilians,      raidWarheads,    artilleryBarrage, helicopterAttack,
        navalAttack,       harbourRaid,      raidMissiles,       attackRebels,    submarineRaid,    blockade,
        falseFlagRaid,     seaInvasion,      hurricane,          droneAttack};
    switch (row.WarBattleData.size()) {
    case 25:
    case 27: return std::ranges::find(battles, row.WarType) != std::end(battles);
    case 46:
    case 47:
    case 49:
    case 51: return true;
    default: return false;
    }
}

std::string portrait(const World &world, int country, bool secret)
{
    return checkZombie(world, country) ? drawable("leader_zombies")
                                       : Map::CountryLeaderImageSprite(secret ? Map::unknownCountry : country);
}

bool isOwn(const TblWarNews &row, int player)
{
    return hasReport(row) && (row.PrimaryWPlayerID == player || row.TargetWPlayerID == player);
}

/// What it has cost one side, with the interceptors that it took to stop missiles.
Losses lossesOf(int country, const News::WarEvent &event)
{
    if (event.attacker == country)
        return event.report.lostX;
    Losses lost = event.report.lostY;
    lost.AntiBallisticMissiles += event.report.HowManyAntiBallisticMissilesUsed;
    return lost;
}

/// Won or lost, for the player. A battle without gain is neither, unless it has cost him dearly.
Tone toneOf(const News::WarEvent &event, const Losses &lost, const Country &army)
{
    const bool attacks = event.attacker == army.PlayerID;
    const i64 theirs = (attacks ? event.report.lostY : event.report.lostX).Troops;
    if (News::isStandstill(event))
        return lost.Troops > theirs || News::isHeavy(lost, army) ? Tone::danger : Tone::neutral;
    return attacks == (event.report.WarWin >= 1) ? Tone::good : Tone::danger;
}

/// What the sentence leaves open.
std::string particulars(const News::WarEvent &event)
{
    constexpr int conventional = 1;
    const int warhead = event.report.BallisticWarHead;
    return warhead > conventional ? News::WarHeadText(warhead) : News::industryDamageText(event);
}

/// What the player has now where the battle was. Those at home meet a landing on his coast.
i64 troopsLeft(const World &world, int player, const TblWarNews &battle)
{
    const bool attacks = battle.PrimaryWPlayerID == player;
    if (battle.WarType == operation::seaInvasion && !attacks)
        return countryOf(world, player).Troops;
    const int enemy = attacks ? battle.TargetWPlayerID : battle.PrimaryWPlayerID;
    return isCountry(enemy) ? bordersOf(world, player).Troops[enemy] : 0;
}

/// Wars bring battles at the borders every month, and their rows don't say who began.
bool isAttackOn(int player, const TblWarNews &row)
{
    return row.TargetWPlayerID == player && row.PrimaryWPlayerID != player && hasReport(row) &&
           row.WarType != operation::fullScaleBattle;
}

/// Who has attacked, if that meant war, and whom the target blames for commandos under a false flag.
std::vector<int> newEnemiesAfter(const News::WarEvent &event)
{
    std::vector<int> enemies;
    if (event.report.WarStatus == 1)
        enemies.push_back(event.attacker);
    if (event.report.WarWin == 1 && event.report.targetCountryFrame > 0)
        enemies.push_back(event.report.targetCountryFrame);
    return enemies;
}

/// The country that has come to its end in it: conquered, or with nobody left alive after the last deadly strike.
int fallenIn(const World &world, const News::WarEvent &event)
{
    if (News::isConquest(event))
        return News::asNamed(event).defender;
    const int target = event.defender;
    if (relation(world, target, target) != loss::nobodyLeft)
        return 0;
    const auto &rows = world.saves.game().tblWarNews;
    const auto last = std::find_if(rows.rbegin(), rows.rend(), [target](const TblWarNews &row) {
        return row.TargetWPlayerID == target && warReportFrom(row.WarBattleData, row.WarType).lostY.Civilians > 0;
    });
    return last != rows.rend() && last->WarID == event.WarID ? target : 0;
}

} // namespace

std::vector<GameNewsEconomyData> News::economyList(const World &world, const Scope &scope)
{
    const Country player = ownCountry(world);
    const bool one = isOneCountry(scope);
    std::vector<GameNewsEconomyData> list;
    for (const TblEconomyNews &row :
         one ? world.db.getEconomyNewsByCountryID(scope.country) : world.db.getEconomyNews()) {
        const int country = row.EconomyPlayerID;
        const bool own = country == player.PlayerID && player.Mode != mode::spectator;
        if (one || (!own && inRegion(world, scope.region, country)))
            list.push_back({Map::CountryLeaderImageSprite(country), Map::CountryText(country),
                            economyNewsTypeImageSprite(row.EconomyType, row.EconomyUnitType), EconomyNewsText(row)});
    }
    return list;
}

std::vector<GameNewsGeneralData> News::generalList(const World &world)
{
    std::vector<GameNewsGeneralData> list;
    for (const TblGeneralNews &row : world.db.generalNewsOf(ownCountry(world).PlayerID))
        list.push_back({generalNewsImage(row.NewsType), generalNewsText(row.NewsType, row.NewsData),
                        isLoss(row.NewsType), row.NewsType == generalNews::civiliansJoinedRebels});
    return list;
}

std::vector<GameNewsRelationsData> News::relationsList(const World &world, const Scope &scope)
{
    const bool one = isOneCountry(scope);
    const std::vector<TblRelationsNews> rows =
        one ? world.db.getRelationsNewsByCountryID(scope.country) : world.db.getRelationsNews();
    std::vector<GameNewsRelationsData> list;
    for (const TblRelationsNews &row : rows)
        if ((one || inRegion(world, scope.region, row.PrimaryRPlayerID) ||
             inRegion(world, scope.region, row.TargetRPlayerID)) &&
            !isToldAgain(rows, row))
            list.push_back(relationsRow(world, row));
    return list;
}

std::vector<GameNewsWarData> News::warList(const World &world)
{
    const int player = ownCountry(world).PlayerID;
    const Country army = withArmies(world, player);
    std::vector<GameNewsWarData> list;
    for (const TblWarNews &row : world.db.getWarNews()) {
        const WarEvent event = warEvent(row), named = asNamed(event);
        const int fallen = fallenIn(world, event);
        const bool own = isOwn(row, player), isAttack = isAttackOn(player, row);
        const bool isBattle = operation::isBattle(event.operation);
        const Losses lost = own ? lossesOf(player, event) : Losses();
        const Tone tone = own ? toneOf(event, lost, army) : Tone::neutral;
        const bool isHarmed = event.report.BlockadeY > 0 || lost != Losses();
        list.push_back(
            {.WarID = row.WarID,
             .ImgAttacker = portrait(world, named.attacker, isSecret(event)),
             .ImgDefender = portrait(world, named.defender, false),
             .TxtWarAction = TitleTextWarShow(event, TitleForm::list),
             .particulars = particulars(event),
             .hasReport = hasReport(row),
             .isOwn = own,
             .tone = tone,
             .isMilestone = event.report.WarStatus == 1 || fallen > 0,
             .attacker = named.attacker,
             .newEnemies = isAttack ? newEnemiesAfter(event) : std::vector<int>(),
             .fallen = fallen,
             .isBattle = isBattle,
             .isAttack = isAttack,
             .isLoss = isBattle ? tone == Tone::danger : isAttack && isHarmed,
             .lost = lost,
             .troopsLeft = own && isBattle ? troopsLeft(world, player, row) : 0,
             .isOld = !isBattle && !isSinceLastTurn(world, row.WarTurnNumber, row.PrimaryWPlayerID, player)});
    }
    return list;
}

std::vector<GameNewsSpyData> News::spyList(const World &world)
{
    const int player = ownCountry(world).PlayerID;
    std::vector<GameNewsSpyData> list;
    for (const TblSpyNews &row : world.db.getSpyNews(player)) {
        const SpyReport report = spyReportFrom(row);
        const bool bySpiesOfTheirOwn = row.PrimarySPlayerID == player; // among the country's own rebels
        list.push_back({.SpyID = row.SpyID,
                        .ImgSM = CheckSpyImage(row.SpyOPData),
                        .TxtSpyMission = GetSpyText2ByOP(row.SpyOPData),
                        .TxtResult = GetSpyText3ByOP(report),
                        .tone = spySucceeded(row.SpyOPData) == bySpiesOfTheirOwn ? Tone::good : Tone::danger,
                        .isLoss = isLossToSpies(report),
                        .lost = lostToSpies(report),
                        .isOld = !isSinceLastTurn(world, row.SpyTurnNumber, row.PrimarySPlayerID, player)});
    }
    return list;
}

#include "rules/votes.h"

#include "platform/random.h"
#include "rules/diplomacy.h"
#include "rules/independence.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/messages.h"
#include "state/names.h"
#include "state/rows.h"

#include <cmath>

namespace {

using Resolution = TblUnitedNationsResolutions;

/// One side's money for votes, as the resolution keeps it.
struct Pool {
    int owner, vote;
    int &money;
    int rate;

    i64 priceOf(const Country &voter) const { return std::max<i64>(voter.Civilians * rate / 1'000'000, 0); }
};

struct Pools {
    Pool sender, target;

    explicit Pools(Resolution &resolution)
        : sender{resolution.senderID, vote::yes, resolution.resolutionSenderBribe, resolution.resolutionSenderBribeCiv},
          target{resolution.targetID, vote::no, resolution.resolutionTargetBribe, resolution.resolutionTargetBribeCiv}
    {
    }
    Pool &drawn() { return drawBetween(1, 100) >= 51 ? sender : target; }
    /// Who pays more for a vote is asked first, and then who has more.
    Pool &first()
    {
        if (sender.money >= 1 && sender.rate > target.rate)
            return sender;
        return target.money >= 1 && sender.rate < target.rate ? target : drawn();
    }
    Pool &second() { return sender.money > target.money ? sender : sender.money < target.money ? target : drawn(); }
};

struct Cast {
    int vote, bribe = 0, from = 0;
};

void pay(World &world, Country &voter, Pool &pool, i64 price)
{
    pool.money -= static_cast<int>(price);
    voter.Money = saturated(voter.Money + price);
    store(world, voter);
}

/// The voter takes the money of one side, if one can pay.
Cast sell(World &world, Resolution &resolution, int country)
{
    Country voter = countryOf(world, country);
    Pools pools(resolution);
    Pool *pool = &pools.first();
    if (pool->money <= 0)
        return {vote::abstain};
    if (pool->priceOf(voter) > pool->money) {
        const int asked = pool->owner;
        pool = &pools.second();
        if (pool->money <= 0)
            return {vote::abstain, 0, asked};
    }
    const i64 price = pool->priceOf(voter);
    if (price > pool->money) {
        pool->money = 0;
        return {vote::abstain, 0, pool->owner};
    }
    pay(world, voter, *pool, price);
    return {pool->vote, static_cast<int>(price), pool->owner};
}

/// What countries say by their relation to whom it concerns, in percent.
struct Opinion {
    int lowest, highest;
    int against, inFavour, freedom; ///< yes to a resolution against it, in its favour, and to free what it holds
    int forSale;
};
constexpr Opinion opinions[] = {
    {1, 3, 100, 0, 100, 0}, {4, 6, 80, 30, 80, 45}, {7, 8, 25, 85, 35, 75}, {9, 9, 7, 95, 0, 3}, {10, 10, 0, 100, 0, 3},
};

struct Chances {
    int yes, sale;
};
Chances chancesOf(const Resolution &resolution, int voter, int relation)
{
    const int type = resolution.resolutionType;
    const auto found = std::ranges::find_if(
        opinions, [=](const Opinion &opinion) { return relation >= opinion.lowest && relation <= opinion.highest; });
    const bool known = found != std::end(opinions);
    int yes = !known                                 ? 0
              : type == resolution::giveIndependence ? found->freedom
              : isFriendly(type)                     ? found->inFavour
                                                     : found->against;
    if (isFriendly(type) && (voter == resolution.senderID || voter == resolution.targetID))
        yes = 100;
    return {yes, known ? found->forSale : yes};
}

/// The country that a resolution speaks of: its target, or who holds the one to be freed; 0 when nobody does.
int countryConcerned(const World &world, const Resolution &resolution)
{
    if (resolution.resolutionType != resolution::giveIndependence)
        return resolution.targetID;
    const int held = countryAimedAt(resolution.targetID), mark = relation(world, held, held);
    return mark > 1000 && mark <= 1000 + countries ? Map::ReverseOwnership(mark) : 0;
}

Cast voteOf(World &world, Resolution &resolution, int voter, int concerned)
{
    const Chances chances = chancesOf(resolution, voter, relation(world, voter, concerned));
    const bool agrees = chances.yes >= drawBetween(1, 100);
    if (agrees || voter == resolution.senderID)
        return {vote::yes};
    if (chances.sale < drawBetween(1, 100) || voter == resolution.targetID)
        return {vote::no};
    return resolution.resolutionType == resolution::giveIndependence ? Cast{vote::abstain}
                                                                     : sell(world, resolution, voter);
}

void count(World &world, Resolution &resolution, int country, const Cast &cast)
{
    ++(cast.vote == vote::yes  ? resolution.resolutionYes
       : cast.vote == vote::no ? resolution.resolutionNo
                               : resolution.resolutionAbstain);
    world.addUNVoteData(resolution.resolutionID, country, cast.vote, cast.bribe, cast.from);
}

/// Who votes beside the player. Other humans haven't been asked: only the one who has proposed it and the one whom it
/// concerns are counted.
std::vector<int> othersWhoVote(const World &world, int player, const Resolution &resolution)
{
    std::vector<int> voters;
    for (int country = 1; country <= countries; ++country) {
        const int relation = ::relation(world, player, country);
        const bool isIndependent = relation >= level::war && relation <= level::alliance,
                   hasSay = !verifyHumanPlayer(world, country) || voteWished(world, country, resolution) != 0;
        if (country != player && isIndependent && hasSay && !checkZombie(world, country))
            voters.push_back(country);
    }
    return voters;
}

/// How likely a country says yes by itself, or waits for offers.
struct Leaning {
    int country;
    double yes, undecided;
};
std::vector<Leaning> leaningsOf(const World &world, int player, const Resolution &resolution)
{
    const int concerned = countryConcerned(world, resolution);
    std::vector<Leaning> leanings;
    for (const int country : othersWhoVote(world, player, resolution)) {
        const Chances chances = chancesOf(resolution, country, relation(world, country, concerned));
        const double yes = country == resolution.senderID ? 1 : chances.yes / 100.;
        leanings.push_back({country, yes, country == resolution.targetID ? 0 : (1 - yes) * chances.sale / 100.});
    }
    return leanings;
}

void letWorldVote(World &world, Resolution &resolution, int player)
{
    const int concerned = countryConcerned(world, resolution);
    for (const int country : othersWhoVote(world, player, resolution))
        count(world, resolution, country, voteOf(world, resolution, country, concerned));
}

// What a passed resolution does

/// Whether a human knows his new enemies from the resolution: who votes reads its report, and on the next first page of
/// the others it names its target.
bool readsResolution(const World &world, int country, int target)
{
    return !world.severalHumans() || country != target || country == ownCountry(world).PlayerID;
}

void changeRelations(World &world, ResolutionReport &report)
{
    const int target = report.resolution.targetID;
    const auto apply = [&](int from, int toward) {
        if (relation(world, from, from) != level::itself)
            return;
        const int level = levelAfter(report.resolution.resolutionType, relation(world, from, toward));
        if (level == level::war && !readsResolution(world, from, target))
            tellOfWar(world, toward, from, Blame::nobody);
        setRelation(world, from, toward, level);
    };
    for (int country = 1; country <= countries; ++country) {
        const int before = relation(world, country, target);
        apply(country, target);
        apply(target, country);
        if (const int after = relation(world, country, target); after != before)
            report.consequences.push_back({country, before, after});
    }
}

int aidFrom(int money)
{
    const int percent = money > 10'000  ? 20
                        : money > 5'000 ? 17
                        : money > 1'000 ? 13
                        : money > 500   ? 10
                        : money > 100   ? 5
                                        : 0;
    return std::min(percent * (money / 100), 3'500);
}

void collectAid(World &world, ResolutionReport &report)
{
    const int target = report.resolution.targetID;
    for (int country = 1; country <= countries; ++country) {
        const int relation = ::relation(world, target, country);
        Country donor = countryOf(world, country);
        const int aid = aidFrom(donor.Money);
        if (country == target || relation < level::neutral || relation > level::alliance || aid < 1)
            continue;
        report.consequences.push_back({country, donor.Money, donor.Money - aid});
        donor.Money -= aid;
        store(world, donor);
        report.total += aid;
        addUnorderedNews(world, country, target, action::sendMoney, 0, {0, 0, 0, aid});
    }
    change(world, target, [&](Country &helped) { helped.Money = saturated(helped.Money + report.total); });
}

void rouseRebels(World &world, ResolutionReport &report)
{
    const i64 percent = drawBetween(20, 30);
    change(world, report.resolution.targetID, [&](Country &country) {
        const i64 share = percent * (country.Civilians / 100);
        report.total = country.Civilians > share ? share : country.Civilians;
        country.Civilians -= report.total;
        country.Rebels += report.total;
    });
}

void scrapWarheads(Country &country)
{
    country.TechNuclearWarHead = country.TechBiologicalWarHead = country.TechChemicalWarHead = 1;
}

void freeHeld(World &world, const Resolution &resolution)
{
    const int holder = countryConcerned(world, resolution), held = countryAimedAt(resolution.targetID);
    if (holder < 1)
        return;
    Country owner = countryOf(world, holder), freed = countryOf(world, held);
    const i64 civilians = freedCivilians(owner, held);
    foundState(freed, owner, civilians, freedState);
    scrapWarheads(freed);
    store(world, owner);
    store(world, freed);
    letGo(world, holder, held);
}

void takeEffect(World &world, ResolutionReport &report)
{
    switch (report.resolution.resolutionType) {
    case resolution::lowerRelations:
    case resolution::makePeace:
    case resolution::attack:
    case resolution::banTrade: return changeRelations(world, report);
    case resolution::sendAid: return collectAid(world, report);
    case resolution::putLeaderOnTrial: return rouseRebels(world, report);
    case resolution::scrapForbiddenWeapons: return change(world, report.resolution.targetID, scrapWarheads);
    case resolution::giveIndependence: return freeHeld(world, report.resolution);
    }
}

bool keepsTotal(const Resolution &resolution)
{
    return resolution.resolutionType == resolution::sendAid ||
           resolution.resolutionType == resolution::putLeaderOnTrial;
}

void decide(World &world, ResolutionReport &report, int voter)
{
    Resolution &resolution = report.resolution;
    const bool passed = hasPassed(resolution);
    resolution.resolutionStatus = passed ? 1 : 2;
    resolution.resolutionTurnsLeft = monthsKept(world, resolution.resolutionType, passed, voter) + world.repeatsMonth();
    if (passed)
        takeEffect(world, report);
    if (keepsTotal(resolution)) // the rate is of no use any more
        resolution.resolutionSenderBribeCiv = saturated(report.total);
}

Resolution resolutionOf(const World &world, int id)
{
    const Resolution *row = world.db.getUNResolutionData(id);
    return row ? *row : Resolution();
}

bool isParty(int country, const Resolution &resolution)
{
    return country == resolution.senderID || country == resolution.targetID;
}

/// The human's own vote. A pool that can't pay all of it pays what it has.
Cast castBy(World &world, Resolution &resolution, const Vote &order)
{
    if (isParty(order.country, resolution))
        return {order.vote};
    const int bribe = bribeFor(world, order);
    Pools pools(resolution);
    Pool &pool = order.vote == vote::yes ? pools.sender : pools.target;
    const bool isPaid =
        order.vote != vote::abstain && pool.money > 0 && resolution.resolutionType != resolution::giveIndependence;
    Country voter = countryOf(world, order.country);
    voter.Score = saturated(i64{voter.Score} + 10);
    pay(world, voter, pool, bribe);
    return {order.vote, bribe, isPaid ? pool.owner : 0};
}

} // namespace

Forecast forecastFor(const World &world, int player, const Resolution &resolution)
{
    const std::vector<Leaning> others = leaningsOf(world, player, resolution);
    double yes = 0, undecided = 0;
    for (const Leaning &other : others) {
        yes += other.yes;
        undecided += other.undecided;
    }
    const auto agree = static_cast<int>(std::lround(yes)),
               open = static_cast<int>(std::lround(yes + undecided)) - agree;
    return {agree, open, static_cast<int>(std::ssize(others)) - agree - open};
}

int votesToBuy(const World &world, int player, const Resolution &resolution, const Bribe &bribe)
{
    const int rival =
        player == resolution.targetID && resolution.resolutionSenderBribe > 0 ? resolution.resolutionSenderBribeCiv : 0;
    if (bribe.perMillionCivilians < rival)
        return 0;
    double votes = 0, money = bribe.money, isLeft = 1;
    for (const Leaning &other : leaningsOf(world, player, resolution)) {
        const i64 price = countryOf(world, other.country).Civilians * bribe.perMillionCivilians / 1'000'000;
        if (price > money) { // a country that asks for more than there is ends the trade
            isLeft *= 1 - other.undecided;
            continue;
        }
        votes += isLeft * other.undecided;
        money -= other.undecided * static_cast<double>(price);
    }
    return static_cast<int>(std::lround(votes));
}

int bribeFor(const World &world, const Vote &order)
{
    Resolution resolution = resolutionOf(world, order.resolution);
    if (isParty(order.country, resolution) || order.vote == vote::abstain ||
        resolution.resolutionType == resolution::giveIndependence)
        return 0;
    const Pools pools(resolution);
    const Pool &pool = order.vote == vote::yes ? pools.sender : pools.target;
    return static_cast<int>(std::min<i64>(std::max(pool.money, 0), pool.priceOf(countryOf(world, order.country))));
}

std::vector<Resolution> waitingForVote(const World &world)
{
    if (ownCountry(world).Mode == mode::spectator || world.custom[setting::unitedNations] == setting::removed)
        return {};
    std::vector<Resolution> waiting = world.db.getAllUNResolutionsData();
    std::erase_if(waiting, [](const Resolution &row) {
        return row.resolutionYes > 0 || row.resolutionNo > 0 || row.resolutionAbstain > 0;
    });
    return waiting;
}

std::optional<Resolution> nextVote(const World &world)
{
    for (const Resolution &row : waitingForVote(world))
        if (world.severalHumans() || voteWished(world, ownCountry(world).PlayerID, row) != vote::no)
            return row;
    return std::nullopt;
}

int whyNot(const World &world, const Vote &order)
{
    const Resolution resolution = resolutionOf(world, order.resolution);
    if (resolution.resolutionID < 1)
        return message::resolutionNotFound;
    const bool isOver =
        resolution.resolutionStatus > 0 || world.db.checkIfVotedToRequest(order.resolution, order.country) > 0;
    return isOver ? message::votedAlready : message::none;
}

ResolutionReport carryOut(World &world, const Vote &order)
{
    ResolutionReport report{.resolution = resolutionOf(world, order.resolution)};
    report.senderBribe = report.resolution.resolutionSenderBribe;
    report.targetBribe = report.resolution.resolutionTargetBribe;
    world.actualTurnNumber = monthOfOrders(world, order.country);
    count(world, report.resolution, order.country, castBy(world, report.resolution, order));
    letWorldVote(world, report.resolution, order.country);
    const int concerned = countryAimedAt(report.resolution.targetID);
    report.before = countryOf(world, concerned);
    decide(world, report, order.country);
    report.after = countryOf(world, concerned);
    world.db.updateUNResolutionData(report.resolution);
    report.votes = reportOn(world, order.resolution).votes;
    return report;
}

ResolutionReport reportOn(const World &world, int id)
{
    ResolutionReport report{.resolution = resolutionOf(world, id)};
    report.votes = world.db.getUNVotingData(id);
    std::ranges::sort(report.votes, {}, &TblUnitedNationsVotes::voteID);
    if (keepsTotal(report.resolution) && hasPassed(report.resolution))
        report.total = report.resolution.resolutionSenderBribeCiv;
    return report;
}

int voteWished(const World &world, int country, const Resolution &resolution)
{
    if (country != resolution.senderID && country != countryConcerned(world, resolution))
        return 0;
    return country == resolution.senderID || isFriendly(resolution.resolutionType) ? vote::yes : vote::no;
}

Outcome outcomeFor(const World &world, int country, const Resolution &resolution)
{
    const int wish = voteWished(world, country, resolution);
    return wish == 0 ? Outcome::noConcern : (wish == vote::yes) == hasPassed(resolution) ? Outcome::won : Outcome::lost;
}

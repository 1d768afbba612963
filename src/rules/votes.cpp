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

void pay(Vantor_Handler &h, Country &voter, Pool &pool, i64 price)
{
    pool.money -= static_cast<int>(price);
    voter.Money = saturated(voter.Money + price);
    store(h, voter);
}

/// The voter takes the money of one side, if one can pay.
Cast sell(Vantor_Handler &h, Resolution &resolution, int country)
{
    Country voter = countryOf(h, country);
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
    pay(h, voter, *pool, price);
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
int countryConcerned(const Vantor_Handler &h, const Resolution &resolution)
{
    if (resolution.resolutionType != resolution::giveIndependence)
        return resolution.targetID;
    const int held = countryAimedAt(resolution.targetID), mark = relation(h, held, held);
    return mark > 1000 && mark <= 1000 + countries ? Map::ReverseOwnership(mark) : 0;
}

Cast voteOf(Vantor_Handler &h, Resolution &resolution, int voter, int concerned)
{
    const Chances chances = chancesOf(resolution, voter, relation(h, voter, concerned));
    const bool agrees = chances.yes >= drawBetween(1, 100);
    if (agrees || voter == resolution.senderID)
        return {vote::yes};
    if (chances.sale < drawBetween(1, 100) || voter == resolution.targetID)
        return {vote::no};
    return resolution.resolutionType == resolution::giveIndependence ? Cast{vote::abstain} : sell(h, resolution, voter);
}

void count(Vantor_Handler &h, Resolution &resolution, int country, const Cast &cast)
{
    ++(cast.vote == vote::yes  ? resolution.resolutionYes
       : cast.vote == vote::no ? resolution.resolutionNo
                               : resolution.resolutionAbstain);
    h.addUNVoteData(resolution.resolutionID, country, cast.vote, cast.bribe, cast.from);
}

/// Who votes beside the player.
std::vector<int> othersWhoVote(const Vantor_Handler &h, int player)
{
    std::vector<int> voters;
    for (int country = 1; country <= countries; ++country) {
        const int relation = ::relation(h, player, country);
        const bool isIndependent = relation >= level::war && relation <= level::alliance;
        if (country != player && isIndependent && !checkZombie(h, country))
            voters.push_back(country);
    }
    return voters;
}

/// How likely a country says yes by itself, or waits for offers.
struct Leaning {
    int country;
    double yes, undecided;
};
std::vector<Leaning> leaningsOf(const Vantor_Handler &h, int player, const Resolution &resolution)
{
    const int concerned = countryConcerned(h, resolution);
    std::vector<Leaning> leanings;
    for (const int country : othersWhoVote(h, player)) {
        const Chances chances = chancesOf(resolution, country, relation(h, country, concerned));
        const double yes = country == resolution.senderID ? 1 : chances.yes / 100.;
        leanings.push_back({country, yes, country == resolution.targetID ? 0 : (1 - yes) * chances.sale / 100.});
    }
    return leanings;
}

void letWorldVote(Vantor_Handler &h, Resolution &resolution, int player)
{
    const int concerned = countryConcerned(h, resolution);
    for (const int country : othersWhoVote(h, player))
        count(h, resolution, country, voteOf(h, resolution, country, concerned));
}

// What a passed resolution does

/// Whether a human knows his new enemies from the resolution: who votes reads its report, and on the next first page of
/// the others it names its target.
bool readsResolution(const Vantor_Handler &h, int country, int target)
{
    return !h.severalHumans() || country != target || country == ownCountry(h).PlayerID;
}

void changeRelations(Vantor_Handler &h, ResolutionReport &report)
{
    const int target = report.resolution.targetID;
    const auto apply = [&](int from, int toward) {
        if (relation(h, from, from) != level::itself)
            return;
        const int level = levelAfter(report.resolution.resolutionType, relation(h, from, toward));
        if (level == level::war && !readsResolution(h, from, target))
            tellOfWar(h, toward, from, Blame::nobody);
        setRelation(h, from, toward, level);
    };
    for (int country = 1; country <= countries; ++country) {
        const int before = relation(h, country, target);
        apply(country, target);
        apply(target, country);
        if (const int after = relation(h, country, target); after != before)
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

void collectAid(Vantor_Handler &h, ResolutionReport &report)
{
    const int target = report.resolution.targetID;
    for (int country = 1; country <= countries; ++country) {
        const int relation = ::relation(h, target, country);
        Country donor = countryOf(h, country);
        const int aid = aidFrom(donor.Money);
        if (country == target || relation < level::neutral || relation > level::alliance || aid < 1)
            continue;
        report.consequences.push_back({country, donor.Money, donor.Money - aid});
        donor.Money -= aid;
        store(h, donor);
        report.total += aid;
        addUnorderedNews(h, country, target, action::sendMoney, 0, {0, 0, 0, aid});
    }
    change(h, target, [&](Country &helped) { helped.Money = saturated(helped.Money + report.total); });
}

void rouseRebels(Vantor_Handler &h, ResolutionReport &report)
{
    const i64 percent = drawBetween(20, 30);
    change(h, report.resolution.targetID, [&](Country &country) {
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

void freeHeld(Vantor_Handler &h, const Resolution &resolution)
{
    const int holder = countryConcerned(h, resolution), held = countryAimedAt(resolution.targetID);
    if (holder < 1)
        return;
    Country owner = countryOf(h, holder), freed = countryOf(h, held);
    const i64 civilians = freedCivilians(owner, held);
    giveCivilians(owner, civilians);
    foundState(freed, civilians, freedState);
    scrapWarheads(freed);
    store(h, owner);
    store(h, freed);
    letGo(h, holder, held);
}

void takeEffect(Vantor_Handler &h, ResolutionReport &report)
{
    switch (report.resolution.resolutionType) {
    case resolution::lowerRelations:
    case resolution::makePeace:
    case resolution::attack:
    case resolution::banTrade: return changeRelations(h, report);
    case resolution::sendAid: return collectAid(h, report);
    case resolution::putLeaderOnTrial: return rouseRebels(h, report);
    case resolution::scrapForbiddenWeapons: return change(h, report.resolution.targetID, scrapWarheads);
    case resolution::giveIndependence: return freeHeld(h, report.resolution);
    }
}

bool keepsTotal(const Resolution &resolution)
{
    return resolution.resolutionType == resolution::sendAid ||
           resolution.resolutionType == resolution::putLeaderOnTrial;
}

void decide(Vantor_Handler &h, ResolutionReport &report)
{
    Resolution &resolution = report.resolution;
    const bool passed = hasPassed(resolution);
    resolution.resolutionStatus = passed ? 1 : 2;
    resolution.resolutionTurnsLeft = monthsKept(h, resolution.resolutionType, passed) + h.repeatsMonth();
    if (passed)
        takeEffect(h, report);
    if (keepsTotal(resolution)) // the rate is of no use any more
        resolution.resolutionSenderBribeCiv = saturated(report.total);
}

Resolution resolutionOf(const Vantor_Handler &h, int id)
{
    const Resolution *row = h.db.getUNResolutionData(id);
    return row ? *row : Resolution();
}

bool isParty(int country, const Resolution &resolution)
{
    return country == resolution.senderID || country == resolution.targetID;
}

/// The human's own vote. A pool that can't pay all of it pays what it has.
Cast castBy(Vantor_Handler &h, Resolution &resolution, const Vote &order)
{
    if (isParty(order.country, resolution))
        return {order.vote};
    const int bribe = bribeFor(h, order);
    Pools pools(resolution);
    Pool &pool = order.vote == vote::yes ? pools.sender : pools.target;
    const bool isPaid =
        order.vote != vote::abstain && pool.money > 0 && resolution.resolutionType != resolution::giveIndependence;
    Country voter = countryOf(h, order.country);
    voter.Score = saturated(i64{voter.Score} + 10);
    pay(h, voter, pool, bribe);
    return {order.vote, bribe, isPaid ? pool.owner : 0};
}

} // namespace

Forecast forecastFor(const Vantor_Handler &h, int player, const Resolution &resolution)
{
    const std::vector<Leaning> others = leaningsOf(h, player, resolution);
    double yes = 0, undecided = 0;
    for (const Leaning &other : others) {
        yes += other.yes;
        undecided += other.undecided;
    }
    const auto agree = static_cast<int>(std::lround(yes)),
               open = static_cast<int>(std::lround(yes + undecided)) - agree;
    return {agree, open, static_cast<int>(std::ssize(others)) - agree - open};
}

int votesToBuy(const Vantor_Handler &h, int player, const Resolution &resolution, const Bribe &bribe)
{
    const int rival =
        player == resolution.targetID && resolution.resolutionSenderBribe > 0 ? resolution.resolutionSenderBribeCiv : 0;
    if (bribe.perMillionCivilians < rival)
        return 0;
    double votes = 0, money = bribe.money, isLeft = 1;
    for (const Leaning &other : leaningsOf(h, player, resolution)) {
        const i64 price = countryOf(h, other.country).Civilians * bribe.perMillionCivilians / 1'000'000;
        if (price > money) { // a country that asks for more than there is ends the trade
            isLeft *= 1 - other.undecided;
            continue;
        }
        votes += isLeft * other.undecided;
        money -= other.undecided * static_cast<double>(price);
    }
    return static_cast<int>(std::lround(votes));
}

int bribeFor(const Vantor_Handler &h, const Vote &order)
{
    Resolution resolution = resolutionOf(h, order.resolution);
    if (isParty(order.country, resolution) || order.vote == vote::abstain ||
        resolution.resolutionType == resolution::giveIndependence)
        return 0;
    const Pools pools(resolution);
    const Pool &pool = order.vote == vote::yes ? pools.sender : pools.target;
    return static_cast<int>(std::min<i64>(std::max(pool.money, 0), pool.priceOf(countryOf(h, order.country))));
}

std::vector<Resolution> waitingForVote(const Vantor_Handler &h)
{
    if (ownCountry(h).Mode == mode::spectator || h.custom[setting::unitedNations] == setting::removed)
        return {};
    std::vector<Resolution> waiting = h.db.getAllUNResolutionsData();
    std::erase_if(waiting, [](const Resolution &row) {
        return row.resolutionYes > 0 || row.resolutionNo > 0 || row.resolutionAbstain > 0;
    });
    return waiting;
}

int whyNot(const Vantor_Handler &h, const Vote &order)
{
    const Resolution resolution = resolutionOf(h, order.resolution);
    if (resolution.resolutionID < 1)
        return message::resolutionNotFound;
    const bool isOver =
        resolution.resolutionStatus > 0 || h.db.checkIfVotedToRequest(order.resolution, order.country) > 0;
    return isOver ? message::votedAlready : message::none;
}

ResolutionReport carryOut(Vantor_Handler &h, const Vote &order)
{
    ResolutionReport report{.resolution = resolutionOf(h, order.resolution)};
    report.senderBribe = report.resolution.resolutionSenderBribe;
    report.targetBribe = report.resolution.resolutionTargetBribe;
    h.actualTurnNumber = monthOfOrders(h, order.country);
    count(h, report.resolution, order.country, castBy(h, report.resolution, order));
    letWorldVote(h, report.resolution, order.country);
    const int concerned = countryAimedAt(report.resolution.targetID);
    report.before = countryOf(h, concerned);
    decide(h, report);
    report.after = countryOf(h, concerned);
    h.db.updateUNResolutionData(report.resolution);
    report.votes = reportOn(h, order.resolution).votes;
    return report;
}

ResolutionReport reportOn(const Vantor_Handler &h, int id)
{
    ResolutionReport report{.resolution = resolutionOf(h, id)};
    report.votes = h.db.getUNVotingData(id);
    std::ranges::sort(report.votes, {}, &TblUnitedNationsVotes::voteID);
    if (keepsTotal(report.resolution) && hasPassed(report.resolution))
        report.total = report.resolution.resolutionSenderBribeCiv;
    return report;
}

static int voteWished(int country, const Resolution &resolution, int concerned)
{
    if (country != resolution.senderID && country != concerned)
        return 0;
    return country == resolution.senderID || isFriendly(resolution.resolutionType) ? vote::yes : vote::no;
}

int voteWished(const Vantor_Handler &h, int country, const Resolution &resolution)
{
    return voteWished(country, resolution, countryConcerned(h, resolution));
}

Outcome outcomeFor(int country, const Resolution &resolution)
{
    const int wish = voteWished(country, resolution, resolution.targetID);
    return wish == 0 ? Outcome::noConcern : (wish == vote::yes) == hasPassed(resolution) ? Outcome::won : Outcome::lost;
}

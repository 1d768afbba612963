#include "rules/prisoners.h"

#include "platform/random.h"
#include "rules/aid.h"
#include "rules/diplomacy.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/messages.h"
#include "state/names.h"
#include "state/rows.h"

namespace {

using namespace action;

/// What the second value of their news says.
enum Status { done = 0, offered = 1, noticed = 2 };

bool chance(int percent) { return drawBetween(1, 100) <= percent; }

/// Some prisoners of an unfriendly holder don't survive, and both countries resent it. Gives back how many are left.
int loseSome(World &world, int holder, int origin, int count)
{
    if (!chance(25))
        return count;
    const int lost = static_cast<int>(randomSource().real(0.01f, 0.03f) * static_cast<float>(count));
    if (lost < 1)
        return count;
    UpdatePoWCount(world, holder, origin, count - lost);
    shiftRelations(world, holder, origin, -1);
    world.addDiplomacyNews(holder, origin, losePrisoners, 0, {lost, 0, 0, 0});
    return count - lost;
}

/// Humans get offers, which they answer in their news.
void offerDeal(World &world, int holder, int origin, int count)
{
    const auto roll = drawBetween(1, 100);
    const bool canExchange = world.db.GetPoWCount(origin, holder) > 0;
    if (roll <= 20)
        world.addDiplomacyNews(holder, origin, exchangePrisoners, 0, {count, noticed, 0, 0});
    else if (canExchange && roll <= 45)
        world.addDiplomacyNews(holder, origin, exchangePrisoners, 0, {count, offered, 0, 0});
    else if (!canExchange && roll <= 35)
        world.addDiplomacyNews(holder, origin, ransomPrisoners, 0, {count, offered, count, 0});
}

void makeDeal(World &world, int holder, int origin)
{
    const auto roll = drawBetween(1, 100);
    if (roll <= 20)
        ActionReleasePrisoners(world, holder, origin);
    else if (roll <= 65 && world.db.GetPoWCount(origin, holder) > 0)
        ActionExchangePrisoners(world, holder, origin, true);
    else
        ActionRansomPrisoners(world, holder, origin, true);
}

/// Where one of the two has fallen, there is nobody to make a deal with.
void endCaptivity(World &world, const TblPoW &row)
{
    if (stillStands(world, row.countryPOWOriginID))
        change(world, row.countryPOWOriginID, [&](Country &home) { home.Troops += row.countPOW; });
    world.db.RemovePoW(row.countryPOWHolderID, row.countryPOWOriginID);
}

void decideOn(World &world, int holder, int origin, int count)
{
    if (releasesSoon(world, holder, origin))
        return ActionReleasePrisoners(world, holder, origin);
    if (relation(world, holder, origin) == level::war)
        return;
    count = loseSome(world, holder, origin, count);
    if (verifyHumanPlayer(world, holder)) // he makes his deals himself
        return;
    if (verifyHumanPlayer(world, origin))
        offerDeal(world, holder, origin, count);
    else
        makeDeal(world, holder, origin);
}

} // namespace

bool isAboutPrisoners(int action) { return action >= exchangePrisoners && action <= losePrisoners; }

void AddCapturedPoWs(World &world, int holder, int origin, int amount)
{
    UpdatePoWCount(world, holder, origin, saturated(i64{world.db.GetPoWCount(holder, origin)} + amount));
}

void UpdatePoWCount(World &world, int holder, int origin, int newCount)
{
    world.db.UpdatePoW(holder, origin, newCount);
}

void ActionReleasePrisoners(World &world, int holder, int origin, bool addNews)
{
    const int count = world.db.GetPoWCount(holder, origin);
    if (count <= 0)
        return;
    world.db.DeletePendingPoWNews(holder, origin);
    change(world, origin, [=](Country &home) { home.Troops += count; });
    shiftRelations(world, holder, origin, levelsGained(PrisonerOrder::release));
    if (addNews)
        addUnorderedNews(world, holder, origin, exchangePrisoners, 0, {count, done, 0, 0}); // friends do so every month
    world.db.RemovePoW(holder, origin);
}

void ActionRansomPrisoners(World &world, int holder, int origin, bool addNews)
{
    const int count = world.db.GetPoWCount(holder, origin), price = count;
    if (count < 1)
        return;
    if (countryOf(world, origin).Money < price)
        return;
    change(world, origin, [=](Country &home) { home.Money -= price, home.Troops += count; });
    change(world, holder, [=](Country &paid) { paid.Money = saturated(i64{paid.Money} + price); });
    world.db.RemovePoW(holder, origin);
    if (!addNews)
        return;
    world.db.DeletePendingPoWNews(holder, origin);
    world.addDiplomacyNews(holder, origin, ransomPrisoners, 0, {count, done, price, 0});
}

void ActionExchangePrisoners(World &world, int player, int target, bool addNews)
{
    const int heldByPlayer = world.db.GetPoWCount(player, target), heldByTarget = world.db.GetPoWCount(target, player);
    world.db.RemovePoW(player, target);
    world.db.RemovePoW(target, player);
    change(world, player, [=](Country &home) { home.Troops += heldByTarget; });
    change(world, target, [=](Country &home) { home.Troops += heldByPlayer; });
    if (addNews) {
        world.db.DeletePendingPoWNews(player, target);
        world.addDiplomacyNews(player, target, exchangePrisoners, 0, {100, done, heldByTarget, heldByPlayer});
    }
    shiftRelations(world, player, target, levelsGained(PrisonerOrder::exchange));
}

bool releasesSoon(const World &world, int holder, int origin)
{
    return relation(world, holder, origin) >= level::neutral;
}

void HandlePoWLogic(World &world, int holder)
{
    for (const TblPoW &row : world.db.GetRecordsByHolder(holder))
        if (stillStands(world, holder) && stillStands(world, row.countryPOWOriginID))
            decideOn(world, holder, row.countryPOWOriginID, row.countPOW);
        else
            endCaptivity(world, row);
}

int ransomFor(const World &world, int holder, int origin) { return world.db.GetPoWCount(holder, origin); }

static int otherOf(const PrisonerOrder &order) { return order.country == order.holder ? order.origin : order.holder; }

/// Who releases or pays asks nobody.
static bool asksTheOther(const PrisonerOrder &order)
{
    return order.deal == PrisonerOrder::exchange ||
           (order.deal == PrisonerOrder::ransom && order.country == order.holder);
}

static bool asksHuman(const World &world, const PrisonerOrder &order)
{
    return asksTheOther(order) && answersHimself(world, otherOf(order));
}

int whyNot(const World &world, const PrisonerOrder &order)
{
    const int other = otherOf(order), held = world.db.GetPoWCount(order.holder, order.origin);
    const bool isHolder = order.country == order.holder, isExchange = order.deal == PrisonerOrder::exchange;
    if (relation(world, order.country, other) == level::war)
        return message::noPrisonerTalksAtWar;
    if (held < 1 || !stillStands(world, other) ||
        (isExchange && world.db.GetPoWCount(order.origin, order.holder) < 1) ||
        (order.deal == PrisonerOrder::release && !isHolder))
        return message::nothingToDo;
    if (asksTheOther(order) && isMarked(world, order.country, other, dealtWith))
        return isExchange ? message::exchangeNextMonth : message::ransomNextMonth;
    if (order.deal == PrisonerOrder::ransom &&
        countryOf(world, order.origin).Money < ransomFor(world, order.holder, order.origin))
        return isHolder ? message::ransomTooDear : message::priceTooHigh;
    return message::none;
}

int chanceOf(const World &world, const PrisonerOrder &order)
{
    if (!asksTheOther(order) || asksHuman(world, order))
        return 100;
    return order.deal == PrisonerOrder::exchange ? 55 : 80;
}

int levelsGained(PrisonerOrder::Deal deal)
{
    return deal == PrisonerOrder::release ? 2 : deal == PrisonerOrder::exchange ? 1 : 0;
}

static int actionOf(const PrisonerOrder &order)
{
    return order.deal == PrisonerOrder::ransom ? ransomPrisoners : exchangePrisoners;
}

/// Another human answers in his news.
static DiplomacyReport propose(World &world, const PrisonerOrder &order)
{
    const int other = otherOf(order), held = world.db.GetPoWCount(order.country, other);
    DiplomacyReport report = beginReport(world, order.country, actionOf(order), order.country, other);
    report.values = {held, offered, order.deal == PrisonerOrder::ransom ? held : 0, 0};
    setMark(world, order.country, other, dealtWith);
    world.addDiplomacyNews(order.country, other, report.action, 0, report.values);
    return finished(world, std::move(report));
}

DiplomacyReport carryOut(World &world, const PrisonerOrder &order)
{
    if (asksHuman(world, order))
        return propose(world, order);
    const int holder = order.holder, origin = order.origin;
    const int held = world.db.GetPoWCount(holder, origin), heldByOrigin = world.db.GetPoWCount(origin, holder);
    DiplomacyReport report = beginReport(world, order.country, actionOf(order), holder, origin);
    setMark(world, order.country, otherOf(order), dealtWith);
    if (const int percent = chanceOf(world, order); percent < 100 && !chance(percent)) {
        report.refusal = message::proposalRefused;
        return finished(world, std::move(report));
    }
    switch (order.deal) {
    case PrisonerOrder::release:
        report.values = {held, done, 0, 0};
        ActionReleasePrisoners(world, holder, origin);
        break;
    case PrisonerOrder::ransom:
        report.values = {held, done, held, 0};
        ActionRansomPrisoners(world, holder, origin, true);
        break;
    case PrisonerOrder::exchange:
        report.values = {100, done, heldByOrigin, held};
        ActionExchangePrisoners(world, holder, origin, true);
        break;
    }
    return finished(world, std::move(report));
}

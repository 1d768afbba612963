#include "rules/prisoners.h"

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
int loseSome(Vantor_Handler &h, int holder, int origin, int count)
{
    if (!chance(25))
        return count;
    const int lost = static_cast<int>(randomSource().real(0.01f, 0.03f) * static_cast<float>(count));
    if (lost < 1)
        return count;
    UpdatePoWCount(h, holder, origin, count - lost);
    shiftRelations(h, holder, origin, -1);
    h.addDiplomacyNews(holder, origin, losePrisoners, 0, {lost, 0, 0, 0});
    return count - lost;
}

/// Humans get offers, which they answer in their news.
void offerDeal(Vantor_Handler &h, int holder, int origin, int count)
{
    const auto roll = drawBetween(1, 100);
    const bool canExchange = h.db.GetPoWCount(origin, holder) > 0;
    if (roll <= 20)
        h.addDiplomacyNews(holder, origin, exchangePrisoners, 0, {count, noticed, 0, 0});
    else if (canExchange && roll <= 45)
        h.addDiplomacyNews(holder, origin, exchangePrisoners, 0, {count, offered, 0, 0});
    else if (!canExchange && roll <= 35)
        h.addDiplomacyNews(holder, origin, ransomPrisoners, 0, {count, offered, count, 0});
}

void makeDeal(Vantor_Handler &h, int holder, int origin)
{
    const auto roll = drawBetween(1, 100);
    if (roll <= 20)
        ActionReleasePrisoners(h, holder, origin);
    else if (roll <= 65 && h.db.GetPoWCount(origin, holder) > 0)
        ActionExchangePrisoners(h, holder, origin, true);
    else
        ActionRansomPrisoners(h, holder, origin, true);
}

/// Where one of the two has fallen, there is nobody to make a deal with.
void endCaptivity(Vantor_Handler &h, const TblPoW &row)
{
    if (stillStands(h, row.countryPOWOriginID))
        change(h, row.countryPOWOriginID, [&](Country &home) { home.Troops += row.countPOW; });
    h.db.RemovePoW(row.countryPOWHolderID, row.countryPOWOriginID);
}

void decideOn(Vantor_Handler &h, int holder, int origin, int count)
{
    if (releasesSoon(h, holder, origin))
        return ActionReleasePrisoners(h, holder, origin);
    if (relation(h, holder, origin) == level::war)
        return;
    count = loseSome(h, holder, origin, count);
    if (verifyHumanPlayer(h, holder)) // he makes his deals himself
        return;
    if (verifyHumanPlayer(h, origin))
        offerDeal(h, holder, origin, count);
    else
        makeDeal(h, holder, origin);
}

} // namespace

bool isAboutPrisoners(int action) { return action >= exchangePrisoners && action <= losePrisoners; }

void AddCapturedPoWs(Vantor_Handler &h, int holder, int origin, int amount)
{
    UpdatePoWCount(h, holder, origin, saturated(i64{h.db.GetPoWCount(holder, origin)} + amount));
}

void UpdatePoWCount(Vantor_Handler &h, int holder, int origin, int newCount)
{
    h.db.UpdatePoW(holder, origin, newCount);
}

void ActionReleasePrisoners(Vantor_Handler &h, int holder, int origin)
{
    const int count = h.db.GetPoWCount(holder, origin);
    if (count <= 0)
        return;
    h.db.DeletePendingPoWNews(holder, origin);
    change(h, origin, [=](Country &home) { home.Troops += count; });
    shiftRelations(h, holder, origin, levelsGained(PrisonerOrder::release));
    addUnorderedNews(h, holder, origin, exchangePrisoners, 0, {count, done, 0, 0}); // friends do so every month
    h.db.RemovePoW(holder, origin);
}

void ActionRansomPrisoners(Vantor_Handler &h, int holder, int origin, bool addNews)
{
    const int count = h.db.GetPoWCount(holder, origin), price = count;
    if (count < 1)
        return;
    if (countryOf(h, origin).Money < price)
        return;
    change(h, origin, [=](Country &home) { home.Money -= price, home.Troops += count; });
    change(h, holder, [=](Country &paid) { paid.Money = saturated(i64{paid.Money} + price); });
    h.db.RemovePoW(holder, origin);
    if (!addNews)
        return;
    h.db.DeletePendingPoWNews(holder, origin);
    h.addDiplomacyNews(holder, origin, ransomPrisoners, 0, {count, done, price, 0});
}

void ActionExchangePrisoners(Vantor_Handler &h, int player, int target, bool addNews)
{
    const int heldByPlayer = h.db.GetPoWCount(player, target), heldByTarget = h.db.GetPoWCount(target, player);
    h.db.RemovePoW(player, target);
    h.db.RemovePoW(target, player);
    change(h, player, [=](Country &home) { home.Troops += heldByTarget; });
    change(h, target, [=](Country &home) { home.Troops += heldByPlayer; });
    if (addNews) {
        h.db.DeletePendingPoWNews(player, target);
        h.addDiplomacyNews(player, target, exchangePrisoners, 0, {100, done, heldByTarget, heldByPlayer});
    }
    shiftRelations(h, player, target, levelsGained(PrisonerOrder::exchange));
}

bool releasesSoon(const Vantor_Handler &h, int holder, int origin)
{
    return relation(h, holder, origin) >= level::neutral;
}

void HandlePoWLogic(Vantor_Handler &h, int holder)
{
    for (const TblPoW &row : h.db.GetRecordsByHolder(holder))
        if (stillStands(h, holder) && stillStands(h, row.countryPOWOriginID))
            decideOn(h, holder, row.countryPOWOriginID, row.countPOW);
        else
            endCaptivity(h, row);
}

int ransomFor(const Vantor_Handler &h, int holder, int origin) { return h.db.GetPoWCount(holder, origin); }

static int otherOf(const PrisonerOrder &order) { return order.country == order.holder ? order.origin : order.holder; }

/// Who releases or pays asks nobody.
static bool asksTheOther(const PrisonerOrder &order)
{
    return order.deal == PrisonerOrder::exchange ||
           (order.deal == PrisonerOrder::ransom && order.country == order.holder);
}

static bool asksHuman(const Vantor_Handler &h, const PrisonerOrder &order)
{
    return asksTheOther(order) && verifyHumanPlayer(h, otherOf(order));
}

int whyNot(const Vantor_Handler &h, const PrisonerOrder &order)
{
    const int other = otherOf(order), held = h.db.GetPoWCount(order.holder, order.origin);
    const bool isHolder = order.country == order.holder, isExchange = order.deal == PrisonerOrder::exchange;
    if (relation(h, order.country, other) == level::war)
        return message::noPrisonerTalksAtWar;
    if (held < 1 || !stillStands(h, other) || (isExchange && h.db.GetPoWCount(order.origin, order.holder) < 1) ||
        (order.deal == PrisonerOrder::release && !isHolder))
        return message::nothingToDo;
    if (asksTheOther(order) && isMarked(h, order.country, other, dealtWith))
        return isExchange ? message::exchangeNextMonth : message::ransomNextMonth;
    if (order.deal == PrisonerOrder::ransom &&
        countryOf(h, order.origin).Money < ransomFor(h, order.holder, order.origin))
        return isHolder ? message::ransomTooDear : message::priceTooHigh;
    return message::none;
}

int chanceOf(const Vantor_Handler &h, const PrisonerOrder &order)
{
    if (!asksTheOther(order) || asksHuman(h, order))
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
static DiplomacyReport propose(Vantor_Handler &h, const PrisonerOrder &order)
{
    const int other = otherOf(order), held = h.db.GetPoWCount(order.country, other);
    DiplomacyReport report = beginReport(h, order.country, actionOf(order), order.country, other);
    report.values = {held, offered, order.deal == PrisonerOrder::ransom ? held : 0, 0};
    setMark(h, order.country, other, dealtWith);
    h.addDiplomacyNews(order.country, other, report.action, 0, report.values);
    return finished(h, std::move(report));
}

DiplomacyReport carryOut(Vantor_Handler &h, const PrisonerOrder &order)
{
    if (asksHuman(h, order))
        return propose(h, order);
    const int holder = order.holder, origin = order.origin;
    const int held = h.db.GetPoWCount(holder, origin), heldByOrigin = h.db.GetPoWCount(origin, holder);
    DiplomacyReport report = beginReport(h, order.country, actionOf(order), holder, origin);
    setMark(h, order.country, otherOf(order), dealtWith);
    if (const int percent = chanceOf(h, order); percent < 100 && !chance(percent)) {
        report.refusal = message::proposalRefused;
        return finished(h, std::move(report));
    }
    switch (order.deal) {
    case PrisonerOrder::release:
        report.values = {held, done, 0, 0};
        ActionReleasePrisoners(h, holder, origin);
        break;
    case PrisonerOrder::ransom:
        report.values = {held, done, held, 0};
        ActionRansomPrisoners(h, holder, origin, true);
        break;
    case PrisonerOrder::exchange:
        report.values = {100, done, heldByOrigin, held};
        ActionExchangePrisoners(h, holder, origin, true);
        break;
    }
    return finished(h, std::move(report));
}

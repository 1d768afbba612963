#include "rules/offers.h"

#include "rules/diplomacy_orders.h"
#include "rules/player.h"
#include "rules/prisoners.h"
#include "state/messages.h"
#include "state/names.h"
#include "state/rows.h"

namespace {

constexpr Proposal proposals[] = {
    {action::offerCeaseFire, 2, 1, 0, Text::a_cease_fire, 9, 10},
    {action::improveRelations, 3, 0, 1, Text::trade_agreement, 13, 2},
    {action::offerPeace, 4, 0, 1, Text::a_peace_treaty, 3, 2},
    {action::offerAlliance, 5, 0, 1, Text::an_alliance, 5, 2},
    {action::exchangePrisoners, 1, 109, 110, Text::prisoner_exchange, 0, 0},
    {action::exchangePrisoners, 2, 109, 110, Text::prisoner_exchange, 0, 0},
    {action::ransomPrisoners, 1, 111, 112, Text::ransom_for_prisoners, 0, 0},
};

/// A copy: answering changes the table.
TblRelationsNews rowOf(const World &world, const OfferAnswer &answer)
{
    const TblRelationsNews *row = world.db.getRelationsNewsID(answer.newsID);
    return row ? *row : TblRelationsNews();
}

/// Among several humans a blockade outlives the cease-fire: it ends with the country's last war.
void agree(World &world, const TblRelationsNews &row)
{
    const int sender = row.PrimaryRPlayerID, receiver = row.TargetRPlayerID;
    if (row.RelationsOP == action::improveRelations)
        return shiftRelations(world, sender, receiver, 1); // each from where it stands
    relate(world, sender, receiver, levelOnceAccepted(world, row));
    if (row.RelationsOP == action::offerCeaseFire && !world.severalHumans())
        endBlockades(world, sender, receiver);
}

/// The sender lets his prisoners go and asks for nobody in return.
bool isRelease(const TblRelationsNews &row)
{
    return row.RelationsOP == action::exchangePrisoners && row.RelationsData[1] == 2;
}

Cells<int> settlePrisoners(World &world, const TblRelationsNews &row, int status)
{
    const int sender = row.PrimaryRPlayerID, receiver = row.TargetRPlayerID;
    const int theyHold = world.db.GetPoWCount(sender, receiver),
              weFree = isRelease(row) ? 0 : world.db.GetPoWCount(receiver, sender);
    const Cells<int> &old = row.RelationsData;
    if (row.RelationsOP == action::ransomPrisoners) {
        ActionRansomPrisoners(world, sender, receiver, false);
        return {theyHold, status, theyHold, old[3]};
    }
    if (isRelease(row))
        ActionReleasePrisoners(world, sender, receiver, false);
    else
        ActionExchangePrisoners(world, receiver, sender, false);
    return {old[0], status, weFree, theyHold};
}

} // namespace

const Proposal *proposalOf(int action)
{
    const auto found = std::ranges::find(proposals, action, &Proposal::action);
    return found == std::end(proposals) ? nullptr : found;
}

const Proposal *offerIn(int action, int status)
{
    const auto found = std::ranges::find_if(
        proposals, [&](const Proposal &offer) { return offer.action == action && offer.open == status; });
    return found == std::end(proposals) ? nullptr : found;
}

int answerTo(int action, bool asksHuman)
{
    const Proposal *const offer = proposalOf(action);
    return !offer ? 0 : asksHuman ? offer->open : offer->accepted;
}

bool isUnheard(int action, const Cells<int> &values)
{
    return action == action::offerCeaseFire && values[1] == 0 && values[2] == unheardOffer;
}

std::vector<TblRelationsNews> openOffers(const World &world, int country)
{
    std::vector<TblRelationsNews> offers = world.db.getRelationsNews();
    std::erase_if(offers, [&](const TblRelationsNews &row) {
        return row.TargetRPlayerID != country ||
               whyNot(world, OfferAnswer{country, row.RelationsID, false}) != message::none;
    });
    return offers;
}

int levelOnceAccepted(const World &world, const TblRelationsNews &offer)
{
    const int now = relation(world, offer.TargetRPlayerID, offer.PrimaryRPlayerID);
    switch (offer.RelationsOP) {
    case action::offerCeaseFire: return level::ceaseFire;
    case action::offerPeace: return level::peace;
    case action::offerAlliance: return level::alliance;
    case action::improveRelations: return std::min(now + 1, int{level::alliance});
    case action::exchangePrisoners:
        return std::min(now + levelsGained(isRelease(offer) ? PrisonerOrder::release : PrisonerOrder::exchange),
                        int{level::alliance});
    default: return now;
    }
}

int whyNot(const World &world, const OfferAnswer &answer)
{
    const TblRelationsNews row = rowOf(world, answer);
    const Country country = countryOf(world, answer.country);
    const int now = relation(world, answer.country, row.PrimaryRPlayerID);
    const bool stands = country.Mode != mode::spectator && country.Civilians >= 1 &&
                        countryOf(world, row.PrimaryRPlayerID).Civilians >= 1 && now <= level::alliance;
    const int ransom = ransomFor(world, row.PrimaryRPlayerID, row.TargetRPlayerID); // battles may have changed it
    const bool isExchange = row.RelationsOP == action::exchangePrisoners && !isRelease(row);
    const int inReturn = ransomFor(world, row.TargetRPlayerID, row.PrimaryRPlayerID);
    // A war has begun or ended since, they are allies already, or another deal has freed the prisoners.
    const bool isOver = (now == level::war) != (row.RelationsOP == action::offerCeaseFire) ||
                        levelOnceAccepted(world, row) < now || (isAboutPrisoners(row.RelationsOP) && ransom < 1) ||
                        (isExchange && inReturn < 1);
    if (!offerIn(row.RelationsOP, row.RelationsData[1]) || row.TargetRPlayerID != answer.country || !stands || isOver)
        return message::nothingToDo;
    if (!answer.accepts || row.RelationsOP != action::ransomPrisoners)
        return message::none;
    return ransom > country.Money ? message::priceTooHigh : message::none;
}

DiplomacyReport carryOut(World &world, const OfferAnswer &answer)
{
    TblRelationsNews row = rowOf(world, answer);
    const Proposal &offer = *offerIn(row.RelationsOP, row.RelationsData[1]);
    DiplomacyReport report =
        beginReport(world, answer.country, row.RelationsOP, row.PrimaryRPlayerID, row.TargetRPlayerID);
    const int status = answer.accepts ? offer.accepted : offer.declined;
    if (!isAboutPrisoners(row.RelationsOP)) {
        if (answer.accepts)
            agree(world, row);
        row.RelationsData = {0, status, 0, 0};
    } else if (answer.accepts) {
        row.RelationsData = settlePrisoners(world, row, status);
    } else {
        row.RelationsData = {row.RelationsData[0], status, row.RelationsData[2], row.RelationsData[3]};
        std::swap(row.PrimaryRPlayerID, row.TargetRPlayerID); // the news tell who refused
    }
    row.RelationsTurnNumber = monthOfOrders(world, answer.country);
    report.values = row.RelationsData;
    world.db.updateRelationsNews(std::move(row));
    return finished(world, std::move(report));
}

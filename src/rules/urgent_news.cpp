#include "rules/urgent_news.h"

#include "rules/offers.h"
#include "rules/player.h"
#include "rules/war_orders.h"
#include "state/names.h"
#include "state/rows.h"

/// Who of the two has acted, so that it is news for the other one; 0 for nobody, and where other news tell of it.
static int actorIn(const Vantor_Handler &h, const TblRelationsNews &row)
{
    const int sender = row.PrimaryRPlayerID, target = row.TargetRPlayerID, status = row.RelationsData[1];
    const Proposal *const offer = proposalOf(row.RelationsOP);
    if (offerIn(row.RelationsOP, status) || isUnheard(row.RelationsOP, row.RelationsData) || isDemandedAid(row) ||
        massacreBehind(h, row))
        return 0;
    switch (row.RelationsOP) {
    case action::losePrisoners: return 0;
    case action::exchangePrisoners:
        return status == offer->accepted ? target : sender;                           // who refuses, or just frees them
    case action::ransomPrisoners: return status == offer->declined ? sender : target; // who pays, asked or not
    default: return offer ? target : sender;
    }
}

bool isHostile(const Vantor_Handler &h, const TblRelationsNews &row)
{
    switch (row.RelationsOP) {
    case action::declareWar:
    case action::breakAlliance: return true;
    case action::threaten:
        return row.RelationsData[2] == 0 && // one that has worked began nothing
               row.RelationsBeforeOP == level::ceaseFire &&
               relation(h, row.TargetRPlayerID, row.PrimaryRPlayerID) == level::war;
    default: return false;
    }
}

bool isDemandedAid(const TblRelationsNews &row)
{
    return row.RelationsOP == action::sendMoney && row.RelationsBeforeOP == 0;
}

std::vector<TblRelationsNews> newsFor(const Vantor_Handler &h, int country)
{
    std::vector<TblRelationsNews> news = h.db.getRelationsNews();
    std::erase_if(news, [&](const TblRelationsNews &row) {
        const int sender = row.PrimaryRPlayerID, target = row.TargetRPlayerID;
        const bool isAnswer = sender == country && verifyHumanPlayer(h, target) && actorIn(h, row) == target;
        return (target != country && !isAnswer) ||
               !isSinceLastTurn(h, row.RelationsTurnNumber, isAnswer ? target : sender, country);
    });
    return news;
}

std::vector<TblRelationsNews> urgentNews(const Vantor_Handler &h, int country)
{
    std::vector<TblRelationsNews> news = h.db.getRelationsNews();
    std::erase_if(news, [&](const TblRelationsNews &row) {
        const int actor = actorIn(h, row),
                  reader = actor == row.TargetRPlayerID ? row.PrimaryRPlayerID : row.TargetRPlayerID;
        return actor == 0 || reader != country || !(verifyHumanPlayer(h, actor) || isHostile(h, row)) ||
               !isSinceLastTurn(h, row.RelationsTurnNumber, actor, country);
    });
    return news;
}

#include "rules/urgent_news.h"

#include "rules/offers.h"
#include "rules/player.h"
#include "rules/war_orders.h"
#include "state/names.h"
#include "state/rows.h"

/// Who of the two has acted, so that it is news for the other one; 0 for nobody, and where other news tell of it.
static int actorIn(const World &world, const TblRelationsNews &row)
{
    const int sender = row.PrimaryRPlayerID, target = row.TargetRPlayerID, status = row.RelationsData[1];
    const Proposal *const offer = proposalOf(row.RelationsOP);
    if (offerIn(row.RelationsOP, status) || isUnheard(row.RelationsOP, row.RelationsData) || isDemandedAid(row) ||
        massacreBehind(world, row))
        return 0;
    switch (row.RelationsOP) {
    case action::losePrisoners: return 0;
    case action::exchangePrisoners:
        return status == offer->accepted ? target : sender;                           // who refuses, or just frees them
    case action::ransomPrisoners: return status == offer->declined ? sender : target; // who pays, asked or not
    default: return offer ? target : sender;
    }
}

bool isHostile(const World &world, const TblRelationsNews &row)
{
    switch (row.RelationsOP) {
    case action::declareWar:
    case action::breakAlliance: return true;
    case action::threaten:
        return row.RelationsData[2] == 0 && // one that has worked began nothing
               row.RelationsBeforeOP == level::ceaseFire &&
               relation(world, row.TargetRPlayerID, row.PrimaryRPlayerID) == level::war;
    default: return false;
    }
}

bool isDemandedAid(const TblRelationsNews &row)
{
    return row.RelationsOP == action::sendMoney && row.RelationsBeforeOP == 0;
}

std::vector<TblRelationsNews> newsFor(const World &world, int country)
{
    std::vector<TblRelationsNews> news = world.db.getRelationsNews();
    std::erase_if(news, [&](const TblRelationsNews &row) {
        const int sender = row.PrimaryRPlayerID, target = row.TargetRPlayerID, actor = actorIn(world, row);
        if (target == country && actor == country) // an offer that it has answered stays news for that turn
            return row.RelationsTurnNumber != monthOfOrders(world, country);
        const bool isAnswer = sender == country && verifyHumanPlayer(world, target) && actor == target;
        return (target != country && !isAnswer) ||
               !isSinceLastTurn(world, row.RelationsTurnNumber, isAnswer ? target : sender, country);
    });
    return news;
}

std::vector<TblRelationsNews> urgentNews(const World &world, int country)
{
    std::vector<TblRelationsNews> news = world.db.getRelationsNews();
    std::erase_if(news, [&](const TblRelationsNews &row) {
        const int actor = actorIn(world, row),
                  reader = actor == row.TargetRPlayerID ? row.PrimaryRPlayerID : row.TargetRPlayerID;
        return actor == 0 || reader != country || !(verifyHumanPlayer(world, actor) || isHostile(world, row)) ||
               !isSinceLastTurn(world, row.RelationsTurnNumber, actor, country);
    });
    return news;
}

#include "turn/war_operation.h"

#include "rules/diplomacy.h"
#include "rules/player.h"
#include "rules/war_orders.h"
#include "state/rows.h"

void WarOperationSent(World &world, int attacker, int operation, int target)
{
    const WarReport war = attack(world, {attacker, target, operation, countryOf(world, attacker).BallisticMissiles});
    const bool isInnocent = world.severalHumans() && verifyHumanPlayer(world, target); // he has declared nothing
    if (war.targetCountryFrame > 0)
        addUnorderedNews(world, target, war.targetCountryFrame, action::declareWar, 0,
                         {isInnocent ? begunByNobody : 0, 0, 0, 0});
    const bool isMassacre = resentment(operation, war) > 0;
    if (isMassacre && world.db.checkRelationsNews(attacker, target) == 0)
        addUnorderedNews(world, attacker, target, action::declareWar);
    // Further attacks of the month are told when many have died, the country has come to its end or a human was hit.
    if (world.db.countAttackNews(attacker, target) == 0 || isMassacre || !stillStands(world, target) ||
        verifyHumanPlayer(world, target))
        world.addWarNews(attacker, target, operation, war.WarWin, war.WarStatus, operationData(war));
}

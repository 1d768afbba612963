#include "turn/war_operation.h"

#include "rules/diplomacy.h"
#include "rules/player.h"
#include "rules/war_orders.h"
#include "state/rows.h"

void WarOperationSent(Vantor_Handler &h, int attacker, int operation, int target)
{
    const WarReport war = attack(h, {attacker, target, operation, countryOf(h, attacker).BallisticMissiles});
    const bool isInnocent = h.severalHumans() && verifyHumanPlayer(h, target); // he has declared nothing
    if (war.targetCountryFrame > 0)
        addUnorderedNews(h, target, war.targetCountryFrame, action::declareWar, 0,
                         {isInnocent ? begunByNobody : 0, 0, 0, 0});
    const bool isMassacre = resentment(operation, war) > 0;
    if (isMassacre && h.db.checkRelationsNews(attacker, target) == 0)
        addUnorderedNews(h, attacker, target, action::declareWar);
    // Further attacks of the month are told when many have died, the country has come to its end or a human was hit.
    if (h.db.countAttackNews(attacker, target) == 0 || isMassacre || !stillStands(h, target) ||
        verifyHumanPlayer(h, target))
        h.addWarNews(attacker, target, operation, war.WarWin, war.WarStatus, operationData(war));
}

#include "turn/war_operation.h"

#include "rules/player.h"
#include "rules/war_orders.h"
#include "state/rows.h"

static void addDeclarationOfWar(Vantor_Handler &h, int country, int target)
{
    h.addDiplomacyNews(country, target, action::declareWar, 0, {0, 0, 0, 0});
}

void WarOperationSent(Vantor_Handler &h, int operation, int target)
{
    const int attacker = h.X.PlayerID;
    h.updatePlayerCountryDataX();
    attack(h, {attacker, target, operation, h.X.BallisticMissiles});
    h.X = countryOf(h, attacker);
    h.getPlayerRelationDataX(attacker);
    if (h.war.targetCountryFrame > 0)
        addDeclarationOfWar(h, target, h.war.targetCountryFrame);
    if (resentment(operation, h.war) > 0 && h.db.checkRelationsNews(attacker, target) == 0)
        addDeclarationOfWar(h, attacker, target);
    if (h.db.countAttackNews(attacker, target) == 0 || verifyHumanPlayer(h, target)) // who reads of all that hit him
        h.addWarNews(attacker, target, operation, h.war.WarWin, h.war.WarStatus, operationData(h.war));
}

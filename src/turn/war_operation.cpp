#include "turn/war_operation.h"

#include "rules/diplomacy.h"
#include "rules/losing.h"
#include "rules/war.h"
#include "state/map.h"

namespace {

constexpr int rebelsAttack = 120, stormAtSea = 122, commandoAttack = 123;
constexpr int declarationOfWar = 2;

void blockadeTarget(Vantor_Handler &h)
{
    h.getBlockadeDataOpen();
    h.blockade.ID[h.defenderID] = 1;
    h.updateBlockadeData();
}

/// The target blames a country that it doesn't like for what the commandos did. With nobody to blame they
/// failed.
void frameThirdCountry(Vantor_Handler &h)
{
    const int target = h.defenderID;
    const int framed = Map::selectRandomTargetCountry(h.db, h.relationsY.Data, h.attackerID, 0, 4, h.attackerID);
    h.war.targetCountryFrame = framed;
    if (framed == 0) {
        h.war.WarWin = 0;
        return;
    }
    h.relationsY.Data.set(framed, 1);
    h.getPlayerRelationDataZ(framed);
    h.relationsZ.ID[target] = 1;
    h.updatePlayerDiplomacyZ(1);
    h.addDiplomacyNews(target, framed, declarationOfWar, 0, {0, 0, 0, 0});
}

void storeBoth(Vantor_Handler &h)
{
    h.updatePlayerCountryDataX();
    h.updatePlayerDiplomacyX();
    if (h.selectedMission != rebelsAttack) {
        h.updatePlayerCountryDataY();
        h.updatePlayerDiplomacyY();
    }
    h.getWarOPData(h.attackerID);
    h.warOP.ID[h.targetCountry] = 1;
    h.updateWarOPData();
}

void loseTarget(Vantor_Handler &h, i64 civiliansBefore)
{
    constexpr int nobodyLeft = 10002;
    const i64 killed = h.war.lostY.Civilians;
    if (h.Y.PlayerID >= 1 && h.Y.Civilians == 0 && killed >= 1 && killed >= civiliansBefore)
        updateLosing(h, h.Y.PlayerID, nobodyLeft);
}

/// The world resents a massacre among civilians.
void resentMassacre(Vantor_Handler &h)
{
    constexpr int massacres[] = {6, 7, 9, 105};
    const i64 killed = h.war.lostY.Civilians;
    if (killed < 1000 || std::ranges::find(massacres, h.selectedMission) == std::end(massacres))
        return;
    if (h.db.checkRelationsNews(h.attackerID, h.defenderID) == 0)
        h.addDiplomacyNews(h.attackerID, h.defenderID, declarationOfWar, 0, {0, 0, 0, 0});
    lowerRelations(h, h.attackerID, killed < 10'000 ? 1 : killed < 100'000 ? 2 : 3);
}

} // namespace

void WarOperationSent(Vantor_Handler &h)
{
    const int attacker = h.X.PlayerID, target = h.targetCountry;
    if (attacker < 1 || target < 1 || (target == attacker && h.selectedMission != rebelsAttack))
        return;
    h.getPlayingCountryDataY(target);
    h.getPlayerRelationDataY(target);
    if (h.CheckActivePlayer[attacker] != 1)
        return;
    const i64 civiliansBefore = h.Y.Civilians;

    WarOP(h, h.X.BallisticMissiles);
    if (h.selectedMission == stormAtSea && h.war.BlockadeY >= 1)
        blockadeTarget(h);
    if (h.selectedMission == commandoAttack && h.war.WarWin == 1)
        frameThirdCountry(h);
    storeBoth(h);
    loseTarget(h, civiliansBefore);
    resentMassacre(h);
    if (h.defenderID >= 1 && h.db.countAttackNews(attacker, h.defenderID) == 0)
        h.addWarNews(attacker, h.defenderID, h.selectedMission, h.war.WarWin, h.war.WarStatus, operationData(h.war));
    // The caller goes on with this row; with an old one it would undo the loss of the target.
    h.getPlayerRelationDataX(attacker);
}

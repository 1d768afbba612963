#include "turn/allies.h"

#include "platform/random.h"
#include "rules/aid.h"
#include "rules/choices.h"
#include "rules/diplomacy.h"
#include "rules/player.h"
#include "state/map.h"
#include "state/names.h"

namespace {

void bringBackForcesMilitaryAid(Vantor_Handler &h, int sender, int receiver)
{
    h.getPlayingCountryDataX(sender);
    h.getPlayingCountryDataY(receiver);
    handOver(h.Y, h.X, lentForces);
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();
    h.getPlayingCountryDataX(sender);
    h.addDiplomacyNews(sender, receiver, action::returnForces, 0, {0, 0, 0, 0});
}

/// Whether a human has to answer the action first.
bool waitsForHuman(const Vantor_Handler &h, int action, int target)
{
    const bool needsAnswer =
        action == action::offerCeaseFire || (action >= action::improveRelations && action <= action::offerAlliance);
    return h.severalHumans() && needsAnswer && verifyHumanPlayer(h, target);
}

void storeRelationsUpdate(Vantor_Handler &h)
{
    h.updatePlayerCountryDataT();
    h.updatePlayerCountryDataY();
    if (h.updateDB == 1) {
        h.updatePlayerDiplomacyT(0);
        h.updatePlayerDiplomacyY(0);
    }
    if (h.RelationsOP == action::offerCeaseFire && h.opCeaseFireData == 1)
        h.updateBlockadeDataX();
}

} // namespace

void militaryAidCheck(Vantor_Handler &h, int sender, int receiver)
{
    int &monthsLeft = h.relationsOPX.ID[receiver];
    if (monthsLeft > 0)
        --monthsLeft;
    if (monthsLeft == 1) {
        h.getPlayerRelationDataZ(receiver);
        const bool stillNeeded = Map::CountriesAtWar(h.relationsZ.Data) > 0;
        monthsLeft = stillNeeded ? 2 : 0;
        if (!stillNeeded)
            bringBackForcesMilitaryAid(h, sender, receiver);
    }
    h.updatePlayerOpDataX();
}

void alliesGoingToWar(Vantor_Handler &h, int exceptCountry)
{
    const int enemy = selectTargetCountryByRelations(h.relationsX.ID, 0, 2);
    h.RelationsOP = action::declareWar;
    h.RelationsImprove = h.CeaseFireData = h.ThreatenData = h.MoneySent = 0;
    if (enemy == 0)
        return;
    h.getPlayerRelationDataZ(enemy);
    for (int ally = 1; ally <= countries; ++ally) {
        const bool joins = drawBetween(1, 100) >= 25;
        if (!joins || ally == exceptCountry || h.relationsX.ID[ally] != level::alliance)
            continue;
        const int relation = h.relationsZ.ID[ally];
        if (relation < 2 || relation > 9)
            continue;
        h.RelationsOP = relation >= 6 ? action::lowerRelations : action::declareWar;
        RelationsUpdateSent(h, ally, enemy);
    }
}

void RelationsUpdateSent(Vantor_Handler &h, int country, int target)
{
    if (country == target || h.RelationsOP == 100 || h.db.checkRelationsNews(country, target) > 0)
        return;
    h.getPlayerRelationDataT(country);
    h.getPlayerRelationDataY(target);
    h.relationsStatus = h.relationsY.Data[country];
    if (h.relationsStatus < 1 || (h.RelationsOP == action::declareWar && h.relationsStatus == level::war))
        return;
    h.getPlayingCountryDataT(country);
    h.getPlayingCountryDataY(target);
    h.getBlockadeDataOpen();
    h.checkIfHumanAction = waitsForHuman(h, h.RelationsOP, target);
    RelationsUpdate(h, h.T, h.relationsT);
    storeRelationsUpdate(h);
    h.addDiplomacyNews(country, target, h.RelationsOP, h.relationsStatus,
                       {h.opRelationsImprove, h.opCeaseFireData, h.opThreatenData, h.MoneySent});
}

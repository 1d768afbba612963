#include "turn/allies.h"

#include "platform/random.h"
#include "rules/aid.h"
#include "rules/choices.h"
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
        takeMonthlyStep(
            h,
            {.country = ally, .target = enemy, .action = relation >= 6 ? action::lowerRelations : action::declareWar});
    }
}

void takeMonthlyStep(Vantor_Handler &h, const DiplomacyStep &step)
{
    if (h.db.checkRelationsNews(step.country, step.target) == 0)
        takeStep(h, step);
}

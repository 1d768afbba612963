#include "turn/allies.h"

#include "platform/random.h"
#include "rules/aid.h"
#include "rules/choices.h"
#include "rules/player.h"
#include "state/names.h"
#include "state/rows.h"

static void takeBack(Vantor_Handler &h, int lender, int receiver)
{
    Country home = countryOf(h, lender), friendly = countryOf(h, receiver);
    handOver(friendly, home, lentForces);
    store(h, home);
    store(h, friendly);
    addUnorderedNews(h, lender, receiver, action::returnForces);
}

void countDownLoans(Vantor_Handler &h, int lender)
{
    const TblRelationsOP *loans = h.db.getRelationsOPID(lender);
    for (int receiver = 1; loans && receiver <= countries; ++receiver) {
        int months = loans->RelationsCIDData[receiver];
        if (months < 1)
            continue;
        if (--months == 1) {
            const bool isAtWar = warsOf(h, receiver) > 0;
            months = isAtWar ? 2 : 0;
            if (!isAtWar)
                takeBack(h, lender, receiver);
        }
        setMonthsLent(h, lender, receiver, months);
    }
}

void callAllies(Vantor_Handler &h, int country)
{
    const int enemy = selectTargetCountryByRelations(relationsOf(h, country), 0, 2);
    if (enemy == 0 || Map::CountriesAllies(relationsOf(h, country)) == 0)
        return;
    for (int ally = 1; ally <= countries; ++ally) {
        const bool joins = drawBetween(1, 100) >= 25;
        const int feeling = relation(h, enemy, ally);
        if (!joins || verifyHumanPlayer(h, ally) || relation(h, country, ally) != level::alliance ||
            feeling <= level::war || feeling >= level::alliance)
            continue;
        takeMonthlyStep(h, {ally, enemy, feeling >= level::cool ? action::lowerRelations : action::declareWar});
    }
}

void takeMonthlyStep(Vantor_Handler &h, const DiplomacyStep &step)
{
    const bool isAtWar = step.action == action::declareWar && relation(h, step.target, step.country) == level::war;
    if (!isAtWar && h.db.checkRelationsNews(step.country, step.target) == 0)
        takeStep(h, step);
}

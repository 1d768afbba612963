#include "turn/allies.h"

#include "platform/random.h"
#include "rules/aid.h"
#include "rules/borders.h"
#include "rules/choices.h"
#include "rules/player.h"
#include "state/names.h"
#include "state/rows.h"

/// The receiver's armies, which peace brings home this month in any case, come first: most of what was lent is there.
static void takeBack(World &world, int lender, int receiver)
{
    Country home = countryOf(world, lender), friendly = countryOf(world, receiver);
    BorderRow borders = bordersOf(world, receiver);
    updateBordersForces(operation::bringBackFromEveryBorder, 0, friendly, borders);
    handOver(friendly, home, lentForces);
    store(world, home);
    store(world, friendly);
    world.updateBordersDataAfterWar(receiver, borders);
    addUnorderedNews(world, lender, receiver, action::returnForces);
}

void countDownLoans(World &world, int lender)
{
    const TblRelationsOP *loans = world.db.getRelationsOPID(lender);
    for (int receiver = 1; loans && receiver <= countries; ++receiver) {
        int months = loans->RelationsCIDData[receiver];
        if (months < 1)
            continue;
        if (--months == 1) {
            const bool isAtWar = stillStands(world, receiver) && warsOf(world, receiver) > 0; // the fallen don't fight
            months = isAtWar ? 2 : 0;
            if (!isAtWar)
                takeBack(world, lender, receiver);
        }
        setMonthsLent(world, lender, receiver, months);
    }
}

void callAllies(World &world, int country)
{
    const int enemy = selectTargetCountryByRelations(relationsOf(world, country), 0, 2);
    if (enemy == 0 || Map::CountriesAllies(relationsOf(world, country)) == 0)
        return;
    for (int ally = 1; ally <= countries; ++ally) {
        const bool joins = drawBetween(1, 100) >= 25;
        const int feeling = relation(world, enemy, ally);
        if (!joins || verifyHumanPlayer(world, ally) || relation(world, country, ally) != level::alliance ||
            feeling <= level::war || feeling >= level::alliance)
            continue;
        takeMonthlyStep(world, {ally, enemy, feeling >= level::cool ? action::lowerRelations : action::declareWar});
    }
}

void takeMonthlyStep(World &world, const DiplomacyStep &step)
{
    const bool isAtWar = step.action == action::declareWar && relation(world, step.target, step.country) == level::war;
    if (!isAtWar && world.db.checkRelationsNews(step.country, step.target) == 0)
        takeStep(world, step);
}

#include "platform/random.h"
#include "rules/losing.h"
#include "rules/player.h"
#include "rules/spy.h"
#include "state/map.h"
#include "turn/steps.h"

namespace {

constexpr int moreSpies = 6; // the resolution that sends everybody's spies to one country

struct Choice {
    int upTo; // of 1000
    int mission;
    int needs; // money that must be there
};
constexpr Choice choices[] = {
    {20, 1, 0},     {40, 2, 0},    {60, 3, 0},    {120, 12, 500}, {160, 18, 0},
    {180, 16, 950}, {350, 13, 0},  {450, 7, 100}, {520, 8, 300},  {600, 9, 700},
    {680, 4, 75},   {750, 5, 100}, {880, 6, 250}, {980, 10, 175}, {1000, 11, 500},
};

int chooseTarget(Vantor_Handler &h, int country)
{
    const int target = Map::selectRandomTargetCountry(h.db, h.relationsX.Data, country, 0, 7, country);
    return h.db.checkByUNResolutionType(moreSpies) > 0 ? h.db.getRandomTargetCountryByUNResolutionType(moreSpies)
                                                       : target;
}

/// The mission that a draw names; 0 when the money doesn't reach.
int chooseMission(int budget)
{
    const auto draw = generateNum(1000, 1);
    const auto choice = std::ranges::find_if(choices, [draw](const Choice &band) { return draw <= band.upTo; });
    return budget >= choice->needs ? choice->mission : 0;
}

bool isProtected(const Country &target, int mission)
{
    return target.Civilians < 1 || (mission == 11 && target.TechUzbekGuards > 0) ||
           (mission == 7 && target.TechSafeBank >= 1);
}

/// What a success needs beyond the two countries themselves.
void followUp(Vantor_Handler &h, SpyReport &report, int country, int target)
{
    if (report.outcome == 17) {
        h.getPlayerRelationDataY(target);
        const int framed = Map::selectRandomTargetCountry(h.db, h.relationsY.Data, country, 3, 9, country);
        if (framed >= 1) {
            frameCountry(h, target, framed, static_cast<int>(report.amount));
            report.amount = framed;
        } else {
            report.outcome = 18;
        }
    } else if (report.outcome == 32) {
        h.getPlayerRelationDataX(country);
        h.getPlayerRelationDataY(target);
        h.relationsX.ID[target] = h.relationsY.ID[country] = 10;
        h.updatePlayerDiplomacyX(1);
        h.updatePlayerDiplomacyY(1);
        h.getPlayerRelationDataX(country);
    }
}

/// One attempt; gives what it cost.
int sendSpies(Vantor_Handler &h, int country, int budget)
{
    const int target = chooseTarget(h, country);
    if (target < 1 || target == country || h.db.checkSpyNewsAction(country, target) > 0)
        return 0;
    const int mission = chooseMission(budget);
    h.getPlayingCountryDataY(target);
    if (mission == 0 || isProtected(h.Y, mission))
        return 0;

    const int price = CheckSpyMissionCost(mission);
    SpyReport report = SpyOP(h.X, h.Y, mission, price);
    h.X = report.X;
    h.Y = report.Y;
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();
    h.getSpyOPData(country);
    h.spyOP.ID[target] = 1;
    h.updateSpyOPData();
    followUp(h, report, country, target);
    h.addSpyNews(country, target, mission, report.outcome, spyNewsData(report));
    if (report.lossCode > 0)
        updateLosing(h, target, report.lossCode);
    return price;
}

} // namespace

void PassTurnSpyStart(Vantor_Handler &h, int country)
{
    if (h.CheckActivePlayer[country] != 1 || verifyHumanPlayer(h, country))
        return;
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
    if (h.X.Civilians < 1 || h.X.IsPlayer == 999 || h.X.Money < 100 || !h.relationsX.Data)
        return;
    int budget = h.X.Money;
    const int attempts = std::min(Map::CountriesCanSpy(h.relationsX.Data), 3);
    for (int attempt = 1; attempt <= attempts; ++attempt)
        if (budget >= 50)
            budget -= sendSpies(h, country, budget);
    if (attempts >= 1) {
        h.X.Money = budget; // stolen money doesn't stay
        h.updatePlayerCountryDataX();
    }
}

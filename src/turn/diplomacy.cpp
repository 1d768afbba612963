#include "rules/diplomacy.h"
#include "platform/random.h"
#include "rules/choices.h"
#include "rules/independence.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "turn/allies.h"
#include "turn/month.h"

namespace {

int filtered(const Vantor_Handler &h, int target) { return canTalk(h, target) ? target : 0; }

void loadActing(Vantor_Handler &h, int country)
{
    h.getPlayingCountryDataX(country);
    h.getPlayerRelationDataX(country);
}

/// The first country whose relation lies between the bounds, and one chosen at random; neither includes them.
int firstTarget(Vantor_Handler &h, int above, int below)
{
    h.getPlayerRelationDataX(h.X.PlayerID);
    return filtered(h, selectTargetCountryByRelations(h.relationsX.ID, above, below));
}
int randomTarget(Vantor_Handler &h, int above, int below)
{
    h.getPlayerRelationDataX(h.X.PlayerID);
    const int country = h.X.PlayerID;
    return filtered(h, selectRandomTargetCountry(h.db, h.relationsX.Data, country, above, below, country));
}

bool isHumanTarget(const Vantor_Handler &h, int target)
{
    return h.severalHumans() ? verifyHumanPlayer(h, target) : target == getHumanPlayerNumber(h);
}

/// A step of X.
void act(Vantor_Handler &h, DiplomacyStep step)
{
    step.country = h.X.PlayerID;
    takeMonthlyStep(h, step);
}

/// Computers agree at once; a human is asked first.
void offer(Vantor_Handler &h, int action, int target)
{
    act(h, {.target = target, .action = action, .answer = answerTo(action, isHumanTarget(h, target))});
}

bool wantsCeaseFire(const Vantor_Handler &h, int wars, int allies)
{
    const Country &X = h.X;
    if (wars < 1)
        return false;
    const bool outnumbered = wars > 1 && wars > allies;
    const bool spent = X.Troops <= 25'000 && X.Tanks == 0 && X.Reserves == 0;
    return outnumbered || spent || X.Civilians <= 1'000'000 || X.Rebels >= 250'000;
}

void offerCeaseFire(Vantor_Handler &h, Pots &pots)
{
    const int country = h.X.PlayerID;
    if (drawBetween(1, 100) >= 67) {
        const int enemy = firstTarget(h, 0, 2);
        if (enemy >= 1) {
            offer(h, action::offerCeaseFire, enemy);
            loadActing(h, country);
        }
    }
    pots.research -= diplomacyAction(action::offerCeaseFire).cost;
}

/// Somebody who stands to X as the action needs it, if X can pay; else 0.
int targetOf(Vantor_Handler &h, const Pots &pots, const DiplomacyAction &step)
{
    return pots.research < step.cost ? 0 : randomTarget(h, step.lowest - 1, step.highest + 1);
}

void threaten(Vantor_Handler &h, Pots &pots)
{
    const DiplomacyAction &threat = diplomacyAction(action::threaten);
    const int target = targetOf(h, pots, threat);
    if (target < 1)
        return;
    bool succeeds = drawBetween(1, 100) >= 51;
    if (!succeeds) {
        h.getPlayingCountryDataY(target);
        succeeds = h.attackerPower >= 2 * h.defenderPower;
    }
    act(h, {.target = target, .action = threat.action, .effect = succeeds});
    pots.research -= threat.cost;
}

void agree(Vantor_Handler &h, Pots &pots, int action)
{
    const DiplomacyAction &agreement = diplomacyAction(action);
    const int target = targetOf(h, pots, agreement);
    if (target < 1)
        return;
    offer(h, action, target);
    pots.research -= agreement.cost;
}

void sendMoney(Vantor_Handler &h, Pots &pots)
{
    if (pots.research < 10)
        return;
    const int ally = firstTarget(h, 9, 11);
    if (ally < 1 || Map::CountriesAtWar(h.relationsX.ID) > 0)
        return;
    h.getPlayingCountryDataY(ally);
    if (h.Y.Civilians >= h.X.Civilians || h.attackerPower <= h.defenderPower)
        return;
    const i64 pot = pots.research;
    const i64 gift = pot <= 3000 ? pot : pot <= 5000 ? 3000 : pot <= 7000 ? 4000 : 5000;
    pots.research -= gift;
    act(h, {.target = ally, .action = action::sendMoney, .money = static_cast<int>(gift)});
}

void lendToAlly(Vantor_Handler &h)
{
    if (!holds(h.X, lentForces))
        return;
    const int country = h.X.PlayerID, ally = firstTarget(h, 9, 11);
    if (ally < 1)
        return;
    h.getPlayingCountryDataY(ally);
    if (h.attackerPower <= h.defenderPower || monthsLent(h, country, ally) != 0)
        return;
    lendForces(h, country, ally);
    h.addDiplomacyNews(country, ally, action::lendForces, 0, {0, 0, 0, 0});
}

void assist(Vantor_Handler &h)
{
    const int friendly = firstTarget(h, 8, 11);
    if (friendly < 1)
        return;
    h.getPlayerRelationDataY(friendly);
    const int itsWars = Map::CountriesAtWar(h.relationsY.ID);
    if (Map::CountriesAtWar(h.relationsX.ID) > 0 || itsWars < 1)
        return;
    const int country = h.X.PlayerID;
    h.getPlayingCountryDataX(country);
    h.getPlayingCountryDataY(friendly);
    constexpr int most = 5;
    const i64 share = itsWars <= 4 ? drawBetween(1, most) : most;

    struct Unit {
        int Country::*stock;
        int floor;
    };
    constexpr Unit units[] = {{&Country::APCs, 1000},   {&Country::Tanks, 750},       {&Country::Artillery, 750},
                              {&Country::AntiAir, 500}, {&Country::Helicopters, 400}, {&Country::Jets, 400},
                              {&Country::Ships, 250},   {&Country::Submarines, 250}};
    std::vector<int> news{country};
    for (const Unit &unit : units) {
        const int stock = h.X.*unit.stock;
        news.push_back(stock > unit.floor ? static_cast<int>(drawBetween(1, stock / 100 * share)) : 0);
    }
    if (std::all_of(news.begin() + 1, news.end(), [](int amount) { return amount == 0; }))
        return;
    for (std::size_t i = 0; i < std::size(units); ++i)
        move(h.X.*units[i].stock, h.Y.*units[i].stock, news[i + 1]);
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();
    h.addDiplomacyNews(country, friendly, action::militaryAssistance, 0, Cells<int>(std::move(news)));
}

void requestHelp(Vantor_Handler &h, Pots &pots)
{
    const int country = h.X.PlayerID;
    h.getPlayerRelationDataX(country);
    const int target =
        filtered(h, selectRandomTargetCountryX(h.relationsX.ID, country, 8, 11, getHumanPlayerNumber(h)));
    if (target < 1 || Map::CountriesAtWar(h.relationsX.ID) < 1 || isMarked(h, country, target, askedForHelp))
        return;
    const Help help = askForHelp(h, country, target);
    if (help.kind == Help::money) // the treasury is formed from the pots at the end of the month
        pots.research += help.amount;
}

/// What a computer frees begins without a general, without protections, and liked by the powers.
void wipeClean(Country &freed)
{
    for (int Country::*cell : {&Country::TechFactories, &Country::TechSearch, &Country::TechBlackout,
                               &Country::TechGasMasks, &Country::TechNuclearShelters, &Country::TechUzbekGuards,
                               &Country::TechSafeBank, &Country::Generals, &Country::GeneralsSelectTime})
        freed.*cell = 0;
    for (int Country::*relation : relationsWithPowers)
        freed.*relation = level::friendly;
}

void freeCountry(Vantor_Handler &h)
{
    const int country = h.X.PlayerID;
    if (h.X.Mode == mode::zombies || h.X.Mode == mode::ufoInvasion || !holds(h.X, freedState.forces) ||
        h.X.Money < freedState.price || h.X.Civilians < 1'000'000)
        return;
    h.getPlayerRelationDataX(country);
    const int freed = filtered(h, selectRandomTargetCountryGiveIndependence(h.relationsX.ID, country));
    if (freed < 1)
        return;
    h.getPlayingCountryDataX(country);
    h.getPlayingCountryDataY(freed);
    const i64 civilians = freedCivilians(h.X, freed);
    payFor(h.X, freedState);
    giveCivilians(h.X, civilians);
    foundState(h.Y, civilians, freedState);
    wipeClean(h.Y);
    h.updatePlayerCountryDataX();
    h.updatePlayerCountryDataY();
    letGo(h, country, freed);
    // It lives from now on: its own month may still come in this turn.
    h.CheckActivePlayer[freed] = 1;
    h.addDiplomacyNews(country, freed, action::giveIndependence, 0, {0, 0, 0, 0});
}

void declareWar(Vantor_Handler &h)
{
    const int country = h.X.PlayerID;
    h.getPlayerRelationDataX(country);
    const int target = selectRandomTargetCountry(h.db, h.relationsX.Data, country, 1, 4, country);
    if (target >= 1)
        act(h, {.target = target, .action = action::declareWar});
}

void sendUnpaid(Vantor_Handler &h, int action, int target)
{
    if (target >= 1)
        act(h, {.target = target, .action = action});
}

/// The step that the draw names, if its conditions hold.
void takeStep(Vantor_Handler &h, Pots &pots, int draw, bool atWar)
{
    if (draw <= h.RelationsChanceForWar)
        return;
    if (draw <= h.RelationsChanceForThreaten)
        return threaten(h, pots);
    if (draw <= h.RelationsChanceForImprove)
        return agree(h, pots, action::improveRelations);
    if (draw <= h.RelationsChanceForSignPeace)
        return agree(h, pots, action::offerPeace);
    if (draw <= h.RelationsChanceForSignAlliance)
        return agree(h, pots, action::offerAlliance);
    if (draw <= h.RelationsChanceForCancelAlliance)
        return atWar ? void() : sendUnpaid(h, action::breakAlliance, firstTarget(h, 9, 11));
    if (draw <= h.RelationsChanceForBreakPeace)
        return atWar ? void() : sendUnpaid(h, action::breakPeace, firstTarget(h, 7, 9));
    if (draw <= h.RelationsChanceForSourRelations)
        return sendUnpaid(h, action::lowerRelations, randomTarget(h, 2, 8));
    if (draw <= h.RelationsChanceForSendMoney)
        return sendMoney(h, pots);
    if (draw <= h.RelationsChanceForSendMilitaryAid)
        return atWar ? void() : lendToAlly(h);
    if (draw <= h.RelationsChanceForMilitaryAssistance)
        return assist(h);
    if (draw <= h.RelationsChanceForAskForHelp)
        return requestHelp(h, pots);
    if (!atWar)
        freeCountry(h);
}

} // namespace

void computerDiplomacy(Vantor_Handler &h, Pots &pots, int warsBefore)
{
    const int country = h.X.PlayerID;
    h.getPlayerRelationDataX(country);
    const int allies = Map::CountriesAllies(h.relationsX.ID);
    pots.research += pots.unit * h.BudgetRelations;
    if (pots.research >= diplomacyAction(action::offerCeaseFire).cost && wantsCeaseFire(h, warsBefore, allies))
        offerCeaseFire(h, pots);

    const int wars = Map::CountriesAtWar(h.relationsX.ID);
    if (wars >= 1 && allies >= 1)
        alliesGoingToWar(h, getHumanPlayerNumber(h));
    const int draw = static_cast<int>(drawBetween(1, 1000));
    if (wars == 0 && draw <= h.RelationsChanceForWar)
        declareWar(h);
    else
        takeStep(h, pots, draw, wars >= 1);
}

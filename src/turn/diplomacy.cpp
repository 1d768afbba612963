#include "rules/diplomacy.h"
#include "platform/random.h"
#include "rules/choices.h"
#include "rules/independence.h"
#include "rules/offers.h"
#include "rules/player.h"
#include "state/functions.h"
#include "state/map.h"
#include "state/names.h"
#include "state/rows.h"
#include "turn/allies.h"
#include "turn/month.h"

namespace {

int filtered(const Vantor_Handler &h, int target) { return canTalk(h, target) ? target : 0; }

/// The first country whose relation lies between the bounds, and one chosen at random; neither includes them.
int firstTarget(const Vantor_Handler &h, int country, int above, int below)
{
    return filtered(h, selectTargetCountryByRelations(relationsOf(h, country), above, below));
}
int randomTarget(const Vantor_Handler &h, int country, int above, int below)
{
    return filtered(h, selectRandomTargetCountry(h.db, relationsOf(h, country), country, above, below, country));
}

/// Computers agree at once; a human is asked first.
void offer(Vantor_Handler &h, int country, int target, int action)
{
    takeMonthlyStep(h, {country, target, action, answerTo(action, verifyHumanPlayer(h, target))});
}

bool wantsCeaseFire(const Country &country, int wars, int allies)
{
    if (wars < 1)
        return false;
    const bool outnumbered = wars > 1 && wars > allies;
    const bool spent = country.Troops <= 25'000 && country.Tanks == 0 && country.Reserves == 0;
    return outnumbered || spent || country.Civilians <= 1'000'000 || country.Rebels >= 250'000;
}

void offerCeaseFire(Vantor_Handler &h, int country, Pots &pots)
{
    if (drawBetween(1, 100) >= 67)
        if (const int enemy = firstTarget(h, country, 0, 2); enemy >= 1)
            offer(h, country, enemy, action::offerCeaseFire);
    pots.research -= diplomacyAction(action::offerCeaseFire).cost;
}

/// Somebody who stands to the country as the action needs it, if it can pay; else 0.
int targetOf(const Vantor_Handler &h, int country, const Pots &pots, const DiplomacyAction &step)
{
    return pots.research < step.cost ? 0 : randomTarget(h, country, step.lowest - 1, step.highest + 1);
}

void threaten(Vantor_Handler &h, int country, Pots &pots)
{
    const DiplomacyAction &threat = diplomacyAction(action::threaten);
    const int target = targetOf(h, country, pots, threat);
    if (target < 1)
        return;
    const bool succeeds =
        drawBetween(1, 100) >= 51 || powerOf(countryOf(h, country)) >= 2 * powerOf(countryOf(h, target));
    takeMonthlyStep(h, {.country = country, .target = target, .action = threat.action, .effect = succeeds});
    pots.research -= threat.cost;
}

void agree(Vantor_Handler &h, int country, Pots &pots, int action)
{
    const DiplomacyAction &agreement = diplomacyAction(action);
    const int target = targetOf(h, country, pots, agreement);
    if (target < 1)
        return;
    offer(h, country, target, action);
    pots.research -= agreement.cost;
}

void sendMoney(Vantor_Handler &h, int country, Pots &pots)
{
    if (pots.research < 10)
        return;
    const int ally = firstTarget(h, country, 9, 11);
    if (ally < 1 || warsOf(h, country) > 0)
        return;
    const Country giver = countryOf(h, country), receiver = countryOf(h, ally);
    if (receiver.Civilians >= giver.Civilians || powerOf(giver) <= powerOf(receiver))
        return;
    const i64 pot = pots.research;
    const i64 gift = pot <= 3000 ? pot : pot <= 5000 ? 3000 : pot <= 7000 ? 4000 : 5000;
    pots.research -= gift;
    takeMonthlyStep(h,
                    {.country = country, .target = ally, .action = action::sendMoney, .money = static_cast<int>(gift)});
}

void lendToAlly(Vantor_Handler &h, int country)
{
    const Country lender = countryOf(h, country);
    const int ally = holds(lender, lentForces) ? firstTarget(h, country, 9, 11) : 0;
    if (ally < 1 || powerOf(lender) <= powerOf(countryOf(h, ally)) || monthsLent(h, country, ally) != 0)
        return;
    lendForces(h, country, ally);
    h.addDiplomacyNews(country, ally, action::lendForces, 0, {0, 0, 0, 0});
}

void assist(Vantor_Handler &h, int country)
{
    const int friendly = firstTarget(h, country, 8, 11), itsWars = warsOf(h, friendly);
    if (friendly < 1 || warsOf(h, country) > 0 || itsWars < 1)
        return;
    constexpr int most = 5;
    const i64 share = itsWars <= 4 ? drawBetween(1, most) : most;

    struct Unit {
        int Country::*stock;
        int floor;
    };
    constexpr Unit units[] = {{&Country::APCs, 1000},   {&Country::Tanks, 750},       {&Country::Artillery, 750},
                              {&Country::AntiAir, 500}, {&Country::Helicopters, 400}, {&Country::Jets, 400},
                              {&Country::Ships, 250},   {&Country::Submarines, 250}};
    Country giver = countryOf(h, country), receiver = countryOf(h, friendly);
    std::vector<int> news{country};
    for (const Unit &unit : units) {
        const int stock = giver.*unit.stock;
        news.push_back(stock > unit.floor ? static_cast<int>(drawBetween(1, stock / 100 * share)) : 0);
    }
    if (std::all_of(news.begin() + 1, news.end(), [](int amount) { return amount == 0; }))
        return;
    for (std::size_t i = 0; i < std::size(units); ++i)
        move(giver.*units[i].stock, receiver.*units[i].stock, news[i + 1]);
    store(h, giver);
    store(h, receiver);
    h.addDiplomacyNews(country, friendly, action::militaryAssistance, 0, Cells<int>(std::move(news)));
}

void requestHelp(Vantor_Handler &h, int country, Pots &pots)
{
    const int target = filtered(h, selectRandomTargetCountryX(relationsOf(h, country), country, 8, 11, country));
    if (target < 1 || verifyHumanPlayer(h, target) || warsOf(h, country) < 1 ||
        isMarked(h, country, target, askedForHelp))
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

void freeCountry(Vantor_Handler &h, int country)
{
    Country holder = countryOf(h, country);
    if (holder.Mode == mode::zombies || holder.Mode == mode::ufoInvasion || !holds(holder, freedState.forces) ||
        holder.Money < freedState.price || holder.Civilians < 1'000'000)
        return;
    const int held = filtered(h, selectRandomTargetCountryGiveIndependence(relationsOf(h, country), country));
    if (held < 1)
        return;
    Country freed = countryOf(h, held);
    const i64 civilians = freedCivilians(holder, held);
    payFor(holder, freedState);
    giveCivilians(holder, civilians);
    foundState(freed, civilians, freedState);
    wipeClean(freed);
    store(h, holder);
    store(h, freed);
    letGo(h, country, held);
    // It lives from now on: its own month may still come in this turn.
    h.CheckActivePlayer[held] = 1;
    h.addDiplomacyNews(country, held, action::giveIndependence, 0, {0, 0, 0, 0});
}

/// What costs nothing: a declaration, or the end of a treaty.
void declare(Vantor_Handler &h, int country, int target, int action)
{
    if (target >= 1)
        takeMonthlyStep(h, {country, target, action});
}

/// The step that the draw names, if its conditions hold.
void chooseStep(Vantor_Handler &h, const GameSettings &settings, int country, Pots &pots, int draw, bool atWar)
{
    if (draw <= settings.RelationsChanceForWar)
        return;
    if (draw <= settings.RelationsChanceForThreaten)
        return threaten(h, country, pots);
    if (draw <= settings.RelationsChanceForImprove)
        return agree(h, country, pots, action::improveRelations);
    if (draw <= settings.RelationsChanceForSignPeace)
        return agree(h, country, pots, action::offerPeace);
    if (draw <= settings.RelationsChanceForSignAlliance)
        return agree(h, country, pots, action::offerAlliance);
    if (draw <= settings.RelationsChanceForCancelAlliance)
        return atWar ? void() : declare(h, country, firstTarget(h, country, 9, 11), action::breakAlliance);
    if (draw <= settings.RelationsChanceForBreakPeace)
        return atWar ? void() : declare(h, country, firstTarget(h, country, 7, 9), action::breakPeace);
    if (draw <= settings.RelationsChanceForSourRelations)
        return declare(h, country, randomTarget(h, country, 2, 8), action::lowerRelations);
    if (draw <= settings.RelationsChanceForSendMoney)
        return sendMoney(h, country, pots);
    if (draw <= settings.RelationsChanceForSendMilitaryAid)
        return atWar ? void() : lendToAlly(h, country);
    if (draw <= settings.RelationsChanceForMilitaryAssistance)
        return assist(h, country);
    if (draw <= settings.RelationsChanceForAskForHelp)
        return requestHelp(h, country, pots);
    if (!atWar)
        freeCountry(h, country);
}

} // namespace

void computerDiplomacy(Vantor_Handler &h, int country, Pots &pots, int warsBefore)
{
    const int allies = Map::CountriesAllies(relationsOf(h, country));
    pots.research += pots.relations;
    if (pots.research >= diplomacyAction(action::offerCeaseFire).cost &&
        wantsCeaseFire(countryOf(h, country), warsBefore, allies))
        offerCeaseFire(h, country, pots);
    callAllies(h, country);

    const GameSettings settings = defineGameSettings(h);
    const int wars = warsOf(h, country), draw = static_cast<int>(drawBetween(1, 1000));
    if (wars == 0 && draw <= settings.RelationsChanceForWar)
        declare(h, country, selectRandomTargetCountry(h.db, relationsOf(h, country), country, 1, 4, country),
                action::declareWar);
    else
        chooseStep(h, settings, country, pots, draw, wars >= 1);
}
